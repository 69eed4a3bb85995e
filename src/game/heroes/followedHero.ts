import { type Signal, signal } from '@preact/signals';
import { gameNet } from '@/net';
import { HeroBean, NetConst } from '@/protocol';

/** The hero whom a screen shows. Once the screen has put him in, pushes keep him current for as long as it lives. */
export function followedHero(screen: object): Signal<HeroBean> {
  const hero = signal(HeroBean.create({}));
  gameNet.on(
    NetConst.HeroUpdate,
    ({ herBean }) => {
      if (herBean?.id === hero.value.id) hero.value = herBean;
    },
    screen,
  );
  return hero;
}
