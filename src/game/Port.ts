import { signal } from '@preact/signals';

/** A service that one feature provides while it is alive, and that others call without importing it. */
export class Port<Service> {
  private readonly service = signal<Service | undefined>(undefined);

  get current(): Service | undefined {
    return this.service.value;
  }

  /** Returns the clean-up that withdraws the service, unless a successor has already taken its place. */
  fill(service: Service): () => void {
    this.service.value = service;
    return () => {
      if (this.service.peek() === service) this.service.value = undefined;
    };
  }
}
