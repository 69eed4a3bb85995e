import { DialogCtrl } from '../dialogs/DialogCtrl';
import { Loadbar } from '../dialogs/Loadbar';
import { stack } from '../stack/ScreenStack';
import { BaseDialog } from './BaseDialog';
import { FixtureConst } from './FixtureConst';
import type { NamedScreen } from './NamedScreen';
import type { DataArgument, DataOf, DialogName, ScreenName, ViewName } from './names';

type AnyScreen = NamedScreen<unknown>;

/** What a feature's `screens.ts` exports. */
export type ScreenTable = { readonly [Name in ScreenName]?: new (name: string) => AnyScreen };

/** How long a full bar is shown before its view opens. */
const FULL_BAR_MS = 300;

/** Owns every screen that is opened by name. */
class ScreenRegistry {
  private classes: ScreenTable = {};
  private readonly alive = new Map<ScreenName, AnyScreen>();
  private readonly loading = new Set<AnyScreen>();

  register(table: ScreenTable): void {
    this.classes = { ...this.classes, ...table };
  }

  open(name: ScreenName, data: unknown, withBar = false): void {
    console.debug('url:', name);
    const screen = this.alive.get(name);
    this.attempt(name, () => {
      if (!screen || (screen instanceof BaseDialog && screen.Ismultiple)) this.create(name, data, withBar);
      else if (!this.loading.has(screen)) screen.present(data);
    });
  }

  /** Brings a view to life without showing it, so that it listens before its first opening. */
  prepare(name: ViewName): void {
    const Class = this.classes[name];
    if (Class && !this.alive.has(name)) this.start(name, Class);
  }

  close(name: ScreenName): void {
    const screen = this.alive.get(name);
    if (screen?.shown) screen.onClose();
  }

  /** Closes every view and dialog, from the front. The main scene's own stay, and so do the signs beneath the dialogs. */
  closeAll(except?: ScreenName): void {
    const signs = stack.in('dialog_bottom').map(({ name }) => name);
    for (const name of stack.names.toReversed()) {
      if (name !== except && !(name in FixtureConst) && !signs.includes(name)) this.close(name as ScreenName);
    }
  }

  /** Whether the screen is open and has not hidden itself, though another may cover it. */
  isOpen(name: ScreenName): boolean {
    return stack.names.includes(name);
  }

  /** A scene's screens end with it, without a word to anyone. */
  clear(): void {
    stack.destroyAll();
    for (const screen of [...this.alive.values()]) screen.destroy();
  }

  private start(name: ScreenName, Class: new (name: string) => AnyScreen): AnyScreen {
    const screen = new Class(name);
    this.alive.set(name, screen);
    screen.scope.add(() => {
      this.loading.delete(screen);
      if (this.alive.get(name) === screen) this.alive.delete(name);
    });
    try {
      screen.init();
    } catch (error) {
      screen.destroy();
      throw error;
    }
    return screen;
  }

  private create(name: ScreenName, data: unknown, withBar: boolean): void {
    const Class = this.classes[name];
    if (!Class) {
      this.fail(name, 'no feature has registered it');
      return;
    }
    const screen = this.start(name, Class);
    const bar = withBar ? new Loadbar() : undefined;
    const assets = screen.loading(data, (fraction) => bar?.setPre(fraction, 1));
    if (assets) void this.presentWhenLoaded(screen, data, assets, bar);
    else screen.present(data);
  }

  private async presentWhenLoaded(screen: AnyScreen, data: unknown, assets: Promise<unknown>, bar?: Loadbar) {
    this.loading.add(screen);
    bar?.present();
    const removeBar = screen.scope.add(() => bar?.destroy());
    try {
      await assets;
    } catch (error) {
      if (!screen.scope.disposed) this.fail(screen.name, error);
      screen.destroy();
      return;
    }
    const present = () => {
      this.loading.delete(screen);
      removeBar();
      this.attempt(screen.name, () => screen.present(data));
    };
    bar?.setPre(1, 1);
    if (bar) screen.scope.after(FULL_BAR_MS, present);
    else present();
  }

  /** Whoever opens a screen goes on, also when the screen fails. */
  private attempt(name: string, open: () => void): void {
    try {
      open();
    } catch (error) {
      this.fail(name, error);
    }
  }

  private fail(name: string, reason: unknown): void {
    console.error(`${name} could not be opened:`, reason);
    DialogCtrl.instance.removeLoading();
    DialogCtrl.instance.showMsg('加载失败');
  }
}

export const screens = new ScreenRegistry();

export function openView<Name extends ViewName>(name: Name, ...[data]: DataArgument<Name>): void {
  screens.open(name, data);
}

/** As `openView`, with the loading bar shown while the view's assets arrive. */
export function openViewWithBar<Name extends ViewName>(name: Name, data: DataOf<Name>): void {
  screens.open(name, data, true);
}

export function closeView(name: ViewName): void {
  screens.close(name);
}

export function openDialog<Name extends DialogName>(name: Name, ...[data]: DataArgument<Name>): void {
  screens.open(name, data);
}

export function closeDialog(name: DialogName): void {
  screens.close(name);
}
