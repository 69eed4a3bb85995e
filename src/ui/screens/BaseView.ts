import type { Layer } from '../stack/layers';
import { NamedScreen } from './NamedScreen';

export abstract class BaseView<Data = void> extends NamedScreen<Data> {
  readonly layer: Layer = 'view';

  /** False: closing only hides the view, which stays registered and keeps listening. */
  readonly isclose: boolean = true;

  protected override dismiss(): void {
    if (this.isclose) this.destroy();
    else this.hide();
  }
}
