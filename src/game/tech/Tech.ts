import { type Signal, signal } from '@preact/signals';
import type { TechBean } from '@/protocol';
import type { TechType } from '@/rules/tech/TechType';

/** One technology of the player. A screen that holds it sees each new state at once. */
export class Tech {
  private readonly state: Signal<TechBean>;

  constructor(
    readonly type: TechType,
    bean: TechBean,
  ) {
    this.state = signal(bean);
  }

  get bean(): TechBean {
    return this.state.value;
  }

  updateBean(bean: TechBean) {
    this.state.value = bean;
  }
}
