import { signal } from '@preact/signals';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { LocalStorageName } from '@/protocol';

/** The player's consent to the service agreement and the privacy policy, without which nothing is sent. */
export class Agreement {
  readonly agree = signal(CustomLocalStorage.instance.GetGameData(LocalStorageName.Agree) === '1');
  private waiting: (() => void) | undefined;

  constructor(private readonly showPrompt: () => void) {}

  toggleAgree(agree: boolean): void {
    this.agree.value = agree;
    CustomLocalStorage.instance.SaveGameData(LocalStorageName.Agree, agree ? '1' : '0');
  }

  /** Whether the player has agreed; if not, the prompt opens. */
  check(): boolean {
    if (!this.agree.value) this.showPrompt();
    return this.agree.value;
  }

  /** Acts now, or as soon as the prompt is accepted. */
  whenGiven(action: () => void): void {
    if (this.check()) action();
    else this.waiting = action;
  }

  accept(): void {
    this.toggleAgree(true);
    this.waiting?.();
    this.waiting = undefined;
  }
}
