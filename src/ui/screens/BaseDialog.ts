import type { Layer } from '../stack/layers';
import { NamedScreen } from './NamedScreen';

export abstract class BaseDialog<Data = void> extends NamedScreen<Data> {
  readonly layer: Layer = 'dialog';

  /** Lets several stand open at once, each with its own data. */
  readonly Ismultiple: boolean = false;
}
