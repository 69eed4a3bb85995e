import { Markup, type RichContent } from '@/rules/text';
import { CloseDialog } from './CloseDialog';
import { ConfirmDialog } from './ConfirmDialog';
import { InfoDialog } from './InfoDialog';
import { LoadingPred } from './LoadingPred';
import type { TextAlign } from './Prompt';
import { SureDialog } from './SureDialog';
import { showToast } from './Toasts';

/** Toasts, prompts and the loading overlay, for managers and screens alike. A plain string is shown as typed. */
export class DialogCtrl {
  static readonly instance = new DialogCtrl();

  private loading: LoadingPred | undefined;

  /** One `removeLoading`, or a tap, ends the overlay however often it was shown. */
  showLoading(): void {
    this.wait();
  }

  /** Shows the overlay for one request. What it returns ends that wait, and with the last one the overlay. */
  wait(abandoned?: () => void): () => void {
    if (!this.loading || this.loading.scope.disposed) {
      this.loading = new LoadingPred();
      this.loading.present();
    }
    return this.loading.hold(abandoned);
  }

  removeLoading(): void {
    this.loading?.destroy();
  }

  showMsg(text: RichContent | undefined, suffix?: RichContent, fromBottom = false): void {
    if (Markup.of(text).source !== '') showToast(Markup.join([text, suffix]), fromBottom);
  }

  showInfoDialog(text: RichContent | undefined, align: TextAlign = 'center'): void {
    if (text !== undefined) new InfoDialog(text, align).present();
  }

  showConfirmDialog(text: RichContent, confirmed?: () => void, cancelled?: () => void): void {
    new ConfirmDialog(text, confirmed, cancelled).present();
  }

  showSureDialog(text: RichContent, closed?: () => void): void {
    new SureDialog(text, closed).present();
  }

  /** The connection prompt, above everything. */
  showCloseDialog(text: RichContent, confirmed?: () => void, cancelled?: () => void): void {
    new CloseDialog(text, confirmed, cancelled).present();
  }
}
