import { type Signal, signal } from '@preact/signals';
import { gameNet } from '@/net';

/** State of the player who is logged in: with another player it starts anew. */
export function playerState<T>(initial: T): Signal<T> {
  const state = signal(initial);
  gameNet.on('otherPlayer', () => {
    state.value = initial;
  });
  return state;
}
