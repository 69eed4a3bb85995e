import type { MemberTitleBean, PlayerInfoBean } from '@/protocol';

/** A member, as the list hands him to the dialogs that act on him. */
export interface MemberArgs {
  readonly bean: PlayerInfoBean;
  /** The page of the list that the answer is to bring. */
  readonly currentPage: number;
  readonly titleBeans: readonly MemberTitleBean[];
}
