/*
 * Lays out the settings page: music and volume, the exchange of gift codes, and the two ways to
 * leave the account or the game. Sound changes go straight to SoundUntils. The typed code lives in
 * a signal owned by the parent, and both the Enter key and the button send it through redeem.
 * Leaving goes through leaveBy, which decides whether the host or the game asks first.
 */
import type { Signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { SoundUntils } from '@/platform/SoundUntils';
import { texts } from '@/rules/text';
import { ask, Button, Column, DialogCtrl, Divider, Label, Plate, Row, Slider, Slot, TextInput, Toggle } from '@/ui';
import { EXIT_GAME, leaveBy, SWITCH_ACCOUNT } from './leaving';

const t = texts('ui-setting');

/**
 * The slider works in whole steps while the volume is a fraction, so 0.25 shows as 25 and step 40
 * sets 0.4. Rounding is needed because 0.29 * 100 comes out just under 29.
 */
const VOLUME_STEPS = 100;

function redeem(cardNum: Signal<string>) {
  // An empty code never reaches the server; the player is only told to type one.
  if (!cardNum.value) return DialogCtrl.instance.showMsg(t('请输入兑换码'));
  ask(request.item_openCard(cardNum.value), showRewards);
  // Cleared at once, without waiting for the answer, so a second press finds an empty field and
  // can't send the same code twice. The request above has already taken the text.
  cardNum.value = '';
}

/**
 * One framed row with an icon and a title of fixed width, so that the controls of all three
 * settings begin at the same place.
 */
function Setting({ icon, title, children }: { icon: string; title: string; children: ComponentChildren }) {
  return (
    <Plate row grow align="center" gap={24} padding={40}>
      <Slot icon={icon} size={120} />
      <Label title size="huge" tone="gold" width={220}>
        {title}
      </Label>
      {children}
    </Plate>
  );
}

/** `cardNum` is the gift code typed so far. */
export function SettingView({ cardNum }: { cardNum: Signal<string> }) {
  const { isMusic, volume } = SoundUntils;
  return (
    <Column grow gap={20}>
      <Setting icon={isMusic ? 'sound' : 'mute'} title="游戏音乐">
        <Toggle
          name="btn_music"
          kind="switch"
          label="游戏音乐"
          value={isMusic}
          onChange={(on) => (on ? SoundUntils.play() : SoundUntils.stop())}
        >
          {isMusic ? '开' : '关'}
        </Toggle>
        <Divider />
        <Label tone="dim">低</Label>
        <Slider
          name="slider"
          label="音量"
          grow
          max={VOLUME_STEPS}
          value={Math.round(volume * VOLUME_STEPS)}
          onChange={(step) => SoundUntils.setVolume(step / VOLUME_STEPS)}
        />
        <Label tone="dim">高</Label>
      </Setting>
      <Setting icon="gift" title="兑换礼包">
        <Label>请输入兑换码：</Label>
        <TextInput name="input" grow placeholder="输入兑换码" value={cardNum} onEnter={() => redeem(cardNum)} />
        <Button name="btn_exchange" onClick={() => redeem(cardNum)}>
          兑 换
        </Button>
      </Setting>
      <Setting icon="seal" title="游戏帐号">
        <Row gap={32}>
          <Button name="btn_switch" icon="swap" onClick={() => leaveBy(SWITCH_ACCOUNT)}>
            切换帐号
          </Button>
          <Button name="btn_exit" icon="exit" kind="lacquer" onClick={() => leaveBy(EXIT_GAME)}>
            退出游戏
          </Button>
        </Row>
      </Setting>
    </Column>
  );
}
