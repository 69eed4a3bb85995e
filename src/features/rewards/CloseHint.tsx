import { Label, Pressable } from '@/ui';

/** The foot of a dialog that a tap beside it closes. It is a button too, for the keyboard. */
export function CloseHint({ onClose }: { onClose: () => void }) {
  return (
    <Pressable onClick={onClose}>
      <Label tone="dim" size="small">
        点击屏幕任意位置关闭
      </Label>
    </Pressable>
  );
}
