import type { ComponentChildren } from 'preact';
import type { Rect, Size } from '@/platform/canvas/geometry';
import { host } from '@/platform/host';
import { stageSize } from '@/platform/stage';
import { px } from '../kit/box';

const WECHAT = /MicroMessenger/i;
/** The parts of the width that WeChat's browser covers in landscape. */
const CUT_LEFT = 0.04;
const CUT_RIGHT = 0.06;

export function safeArea({ width, height }: Size, userAgent: string): Rect {
  if (width <= height || !WECHAT.test(userAgent)) return { x: 0, y: 0, width, height };
  return { x: width * CUT_LEFT, y: 0, width: width - width * (CUT_LEFT + CUT_RIGHT), height };
}

/** The part of the stage that nothing covers: controls at the edges are positioned within it. */
export function SafeArea({ children }: { children?: ComponentChildren }) {
  const { x, y, width, height } = safeArea(stageSize.value, host.isPhoneRuntime ? '' : navigator.userAgent);
  return (
    <div style={{ position: 'absolute', left: px(x), top: px(y), width: px(width), height: px(height) }}>
      {children}
    </div>
  );
}
