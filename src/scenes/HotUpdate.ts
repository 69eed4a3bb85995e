/*
 * Leads the player through an update by replacing one signal, `panel`, which the view draws.
 * `check` either hands over to `onUpToDate`, shows an error or makes an offer; accepting the offer
 * starts the download, and a finished download leads to the restart. An error panel leads back to
 * `check`, so the player can try again without limit. The host listener and the timers belong to
 * the scope and end with the scene.
 */
import { signal } from '@preact/signals';
import { host } from '@/platform/host';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { type HotUpdateModule, type NewVersion, reasonOf } from '@/platform/update/HotUpdateModule';
import { UpdateConst } from '@/platform/update/UpdateConst';
import { sizeText } from './sizeText';

const RECHECK_MS = 500;
const RESTART_MS = 1000;
const HOST_AGREES = '1';

/**
 * The keys are the very strings that the module's `check` returns on failure, so a result can be
 * looked up directly.
 */
const MANIFEST_ERRORS = {
  noLocalManifest: '没有发现本地manifest文件,请重新下载包！',
  noRemoteManifest: '下载manifest文件失败,请重新启动并且连接网络!',
};

export interface UpdatePanel {
  /**
   * A panel is replaced as a whole, so a field that is left out takes its part of the window away.
   */
  label: string;
  /** Shows the bar. */
  progress?: number;
  /** Shows the two buttons. */
  onSure?(): void;
}

/** The player's way through an update: the check, the offer, the download and the restart. */
export class HotUpdate {
  /** None while the logo is shown. */
  readonly panel = signal<UpdatePanel | undefined>(undefined);
  /** The host has declined the restart, and the game does not go on. */
  readonly declined = signal(false);

  constructor(
    private readonly module: HotUpdateModule,
    private readonly scope: Scope,
    private readonly onUpToDate: () => void,
  ) {
    scope.add(
      host.on('gameOutEnd', (answer) => {
        if (answer === HOST_AGREES) this.restart();
        else this.declined.value = true;
      }),
    );
  }

  async check(): Promise<void> {
    if (host.networkType === 'none') return this.showError('无法连接到服务器，请检查您的网络连接');
    const found = await this.module.check();
    if (found === 'upToDate') this.onUpToDate();
    else if (typeof found === 'string') this.showError(MANIFEST_ERRORS[found]);
    else this.offer(found);
  }

  private showError(label: string): void {
    const onSure = () => {
      // Without a panel the logo shows again until the next check, which makes a repeated error
      // visible as a new one.
      this.panel.value = undefined;
      this.scope.after(RECHECK_MS, () => void this.check());
    };
    this.panel.value = { label, onSure };
  }

  private offer(version: NewVersion): void {
    const download = () => void this.download(version);
    this.panel.value = {
      label: `（当前版本：${UpdateConst.resVersion}）\n需先完成更新才能继续游戏\n本次更新大小为：${sizeText(version.bytes)}`,
      onSure: () => {
        // Off wifi the player must confirm a second time, and only that second button starts the
        // download.
        if (host.networkType === 'wifi') download();
        else this.panel.value = { label: '您目前处于非Wifi网络，请确定是否继续', onSure: download };
      },
    };
  }

  private async download(version: NewVersion): Promise<void> {
    const onProgress = (progress: number) => {
      this.panel.value = { label: `正在更新游戏资源，更新进度${Math.floor(progress * 100)}%`, progress };
    };
    // Replaces the offer at once, which takes its buttons away, so that a second press cannot
    // start another download.
    onProgress(0);
    try {
      await version.install({
        onProgress,
        // These two only change the text while the installation goes on; what ends it is a
        // rejection, caught below.
        onFileError: (path, reason) => this.showMsg(`更新过程中错误: ${path}, ${reason}`),
        onPassFailed: (reason) => this.showMsg(`更新失败.${reason}`),
      });
    } catch (error) {
      return this.showError(`更新失败.${reasonOf(error)}`);
    }
    this.panel.value = { label: '更新完成，即将重启游戏. ', progress: 1 };
    SoundUntils.stopAll();
    // A host that has a channel code wants a say in the restart.
    if (host.call('getCp') === undefined) this.restart();
    else host.call('gameOut');
  }

  private restart(): void {
    this.showMsg('游戏即将在1秒后重启！');
    this.scope.after(RESTART_MS, () => location.reload());
  }

  private showMsg(label: string): void {
    // Keeps the bar where it stands, but drops `onSure` and with it the buttons.
    this.panel.value = { label, progress: this.panel.value?.progress };
  }
}
