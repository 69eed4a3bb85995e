/*
 * Keeps a realm's timed jobs in a form that can be saved, and sets an alarm on the site's clock
 * for each. `pending` pairs the plain data of an appointment with the function that cancels its
 * alarm. Adding, restoring and rescheduling all go through `arm`, and `toJSON` gives back the data
 * that the constructor accepts.
 */
import type { Agenda, Realm } from './entities';
import { runJob } from './job';

export interface Appointment {
  id: number;
  job: string;
  time: number;
  args: unknown;
}

export class LiveAgenda implements Agenda {
  private readonly pending = new Map<number, { appointment: Appointment; cancel(): void }>();

  constructor(
    private readonly realm: Realm,
    saved: readonly Appointment[],
  ) {
    // Saved appointments keep their times even if these have passed, so overdue jobs still run in
    // their order.
    for (const appointment of saved) this.arm(appointment);
  }

  add(job: string, time: number, args: unknown): number {
    const id = this.realm.nextId();
    this.arm({ id, job, time: Math.max(time, this.realm.now), args });
    return id;
  }

  cancel(id: number): void {
    this.pending.get(id)?.cancel();
    this.pending.delete(id);
  }

  reschedule(id: number, time: number): void {
    const entry = this.pending.get(id);
    if (!entry) return;
    this.cancel(id);
    // The id stays the same, so whoever holds it can still cancel the job.
    this.arm({ ...entry.appointment, time: Math.max(time, this.realm.now) });
  }

  clear(): void {
    for (const id of this.pending.keys()) this.cancel(id);
  }

  toJSON(): Appointment[] {
    return [...this.pending.values()].map(({ appointment }) => appointment);
  }

  private arm(appointment: Appointment): void {
    const { id, job, time, args } = appointment;
    const { site } = this.realm;
    const cancel = site.clock.at(time, () => {
      // The entry goes before the job runs, so a job that throws is not saved as pending.
      this.pending.delete(id);
      site.attempt(`job ${job}`, () => runJob(job, this.realm, args));
    });
    this.pending.set(id, { appointment, cancel });
  }
}
