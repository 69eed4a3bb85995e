import type { Realm } from './entities';

interface Job<Args> {
  /** Schedules a run and returns its id. The arguments are saved as JSON, so they name things by id. */
  at(realm: Realm, time: number, args: Args): number;
  /** Like `reschedule`, it does nothing once the run is over. */
  cancel(realm: Realm, id: number): void;
  reschedule(realm: Realm, id: number, time: number): void;
}

interface Task {
  run(realm: Realm, args: unknown): void;
}

const tasks = new Map<string, Task>();

/** Declares work that happens at a set time, also across a restart. While it runs, `realm.now` is that time. */
export function job<Args = undefined>(name: string, run: (realm: Realm, args: Args) => void): Job<Args> {
  if (tasks.has(name)) throw new Error(`Two jobs are named ${name}`);
  tasks.set(name, { run });
  return {
    at: (realm, time, args) => realm.agenda.add(name, time, args),
    cancel: (realm, id) => realm.agenda.cancel(id),
    reschedule: (realm, id, time) => realm.agenda.reschedule(id, time),
  };
}

export function runJob(name: string, realm: Realm, args: unknown): void {
  const task = tasks.get(name);
  if (!task) throw new Error(`No job is named ${name}`);
  task.run(realm, args);
}
