/**
 * Steps the offset of a message: clearOffset starts a run, and refreshOffset is then called until
 * `running` turns false.
 */
const RISE_PER_STEP = 30;

/** The steps of a reward message: it rises, rests, and stops. */
export class AwardMessageUtil {
  static readonly MAX_OFFSET = 150;
  static readonly MAX_PAUSE = 50;

  offset = 0;
  running = false;
  text = '';
  private count = 0;

  clearOffset(): void {
    this.offset = 0;
    this.count = 0;
    this.running = true;
  }

  refreshOffset(): void {
    const { MAX_OFFSET, MAX_PAUSE } = AwardMessageUtil;
    // Five calls reach 150, fifty more rest there, and the 56th sets 151 and stops.
    if (this.offset < MAX_OFFSET) {
      this.offset += RISE_PER_STEP;
    } else if (this.count < MAX_PAUSE) {
      this.count++;
    } else {
      this.offset = MAX_OFFSET + 1;
      this.running = false;
    }
  }
}
