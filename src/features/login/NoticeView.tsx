/*
 * Shows the notices held by `NoticeManager`, with their titles as side tabs. `selected` is an
 * index into that list and is handed to `Tabs` as a signal, so a change of tab redraws the page.
 */
import { signal } from '@preact/signals';
import { NoticeManager } from '@/game/session/NoticeManager';
import { TextUtils } from '@/rules/text';
import { BaseView, Column, Heading, indexed, Picture, Plate, RichText, Scroll, Tabs, Window } from '@/ui';
import css from './login.module.css';

/** The operator's notices: their titles beside the selected page. */
export class NoticeView extends BaseView {
  private readonly selected = signal(0);

  override render() {
    const pages = NoticeManager.instance.getloginactivity();
    // Undefined if there are no notices, which leaves the frame empty. The page's id keys the
    // `Scroll`, so another page starts at its top.
    const page = pages[this.selected.value];
    return (
      <Window title="公告" size="large" row onClose={() => this.onClose()}>
        <Tabs name="list" side width={300} value={this.selected} options={indexed(pages.map(({ title }) => title))} />
        <Column grow gap={12}>
          <Picture path="scene/title" class={css.banner} />
          <Plate grow padding={28} gap={8}>
            {page && <Heading center>{page.title}</Heading>}
            <Scroll key={page?.id} name="des" class={css.notice}>
              <RichText name="txt_des" text={TextUtils.interpret(page?.content ?? '')} />
            </Scroll>
          </Plate>
        </Column>
      </Window>
    );
  }
}
