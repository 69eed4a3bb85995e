import type { Layer } from '../stack/layers';
import { NamedScreen } from './NamedScreen';

export abstract class BaseDialog<Data = void> extends NamedScreen<Data> {
  readonly layer: Layer = 'dialog';

  /** True: every opening makes a new instance. */
  readonly Ismultiple: boolean = false;
}
