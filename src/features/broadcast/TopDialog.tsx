import { signal } from '@preact/signals';
import { SECOND_MS } from '@/rules/time';
import { BaseDialog } from '@/ui';
import css from './TopDialog.module.css';

const STRIP_WIDTH = 1000;
/** Design units a second. */
const SPEED = 160;
/** A tab that was long hidden would tell hours of old news first. */
const MOST_WAITING = 10;

interface Line {
  readonly id: number;
  readonly text: string;
  /** Known once the line has been drawn. */
  readonly width?: number;
}

const travelMs = (distance: number) => (distance / SPEED) * SECOND_MS;

/** The strip across which broadcasts scroll, each once and in order. It hides itself when it has none left. */
export class TopDialog extends BaseDialog<string> {
  override readonly layer = 'dialog_bottom';
  override readonly modal = false;

  private readonly waiting: string[] = [];
  private readonly moving = signal<readonly Line[]>([]);
  private isCool = true;
  private lastId = 0;

  override open(text: string): void {
    this.waiting.push(text);
    this.waiting.splice(0, this.waiting.length - MOST_WAITING);
    this.startNext();
  }

  override render() {
    return (
      <div class={css.strip} style={{ width: `${STRIP_WIDTH}px` }} role="marquee" aria-label="系统公告">
        {this.moving.value.map((line) => (
          <span
            key={line.id}
            class={css.line}
            ref={(label) => {
              if (label && line.width === undefined) this.launch(line, label.offsetWidth);
            }}
            style={line.width === undefined ? undefined : motion(STRIP_WIDTH + line.width)}
          >
            {line.text}
          </span>
        ))}
      </div>
    );
  }

  private startNext(): void {
    const text = this.isCool ? this.waiting.shift() : undefined;
    if (text === undefined) return;
    this.isCool = false;
    this.moving.value = [...this.moving.value, { id: ++this.lastId, text }];
  }

  private launch(line: Line, width: number): void {
    this.moving.value = this.moving.peek().map((other) => (other === line ? { ...line, width } : other));
    // The next line may enter once this one's tail has passed the middle.
    this.scope.after(travelMs(STRIP_WIDTH / 2 + width), () => {
      this.isCool = true;
      this.startNext();
    });
    this.scope.after(travelMs(STRIP_WIDTH + width), () => {
      this.moving.value = this.moving.value.filter(({ id }) => id !== line.id);
      if (this.moving.value.length === 0) this.hide();
    });
  }
}

function motion(distance: number) {
  return { '--distance': `${distance}px`, animationDuration: `${travelMs(distance)}ms`, animationPlayState: 'running' };
}
