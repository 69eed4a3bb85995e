/*
 * Shows the help table as a list of sections that fold, where each leaf is a button leading to the
 * place it names. The sections are read once when the view is created, and the folding state
 * refers to those same objects. A tap on a title changes the folded list, and rendering derives
 * from it the size of the picture, the arrow and whether the groups are drawn.
 */
import { signal } from '@preact/signals';
import { GPS } from '@/game/navigation';
import { assets } from '@/platform/assets';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import {
  BaseView,
  Button,
  Column,
  Label,
  List,
  ListHandle,
  Mark,
  Pressable,
  ProgressBar,
  Row,
  Slot,
  Spacer,
  Window,
} from '@/ui';
import { destinationGlyph } from '@/widgets/DestinationIcon';
import type { HelpGroup, HelpSection } from './help';
import css from './help.module.css';

/**
 * The full length of the recommendation bar: a section rated 80 fills four fifths of it.
 */
const TOP_RECOMMENDATION = 100;

/** Goals, and the ways to each of them. */
export class HelpView extends BaseView {
  /**
   * A missing table gives an empty list rather than an error.
   */
  private readonly sections = JsonLoad.instance.getData('help') ?? [];
  /**
   * Holds the closed sections, not the open ones, so every section starts open. They are matched
   * by identity, which works because `sections` keeps the same objects as long as the view exists.
   */
  private readonly folded = signal<readonly HelpSection[]>([]);
  private readonly list = new ListHandle();

  override render() {
    return (
      <Window title="我要变强" size="large" width={1640} onClose={() => this.onClose()}>
        <List
          name="list"
          label="目标"
          handle={this.list}
          items={this.sections}
          render={(section) => this.renderSection(section)}
        />
      </Window>
    );
  }

  private renderSection(section: HelpSection) {
    const isOpen = !this.folded.value.includes(section);
    return (
      <>
        {section.picture && <Slot picture={assets.url(section.picture)} size={isOpen ? 136 : 72} class={css.picture} />}
        <Column grow gap={12}>
          <Pressable name="title" class={css.title} onClick={() => this.toggle(section)}>
            <Label title size="huge" tone="gold">
              {section.title}
            </Label>
            <Spacer />
            <ProgressBar
              label="推荐指数"
              tone="gold"
              width={200}
              value={section.recommendation}
              max={TOP_RECOMMENDATION}
            />
            <Label width={210}>推荐指数：{section.recommendation}</Label>
            <Mark icon={isOpen ? 'up' : 'down'} />
          </Pressable>
          {isOpen && section.titlelist.map((group) => this.renderGroup(group))}
        </Column>
      </>
    );
  }

  /**
   * The titles serve as keys, so they must differ between the groups of a section and between the
   * leaves of a group.
   */
  private renderGroup({ title, titlelist }: HelpGroup) {
    return (
      <Row key={title} class={css.group}>
        <Label tone="gold" width={130}>
          {title}
        </Label>
        <Row grow wrap gap={12}>
          {titlelist.map((leaf) => (
            <Button
              key={leaf.title}
              size="small"
              kind="dark"
              icon={destinationGlyph(leaf.mid)}
              onClick={() => GPS(leaf.mid, leaf.gid)}
            >
              {leaf.title}
            </Button>
          ))}
        </Row>
      </Row>
    );
  }

  private toggle(section: HelpSection) {
    const folded = this.folded.value;
    // A new array is assigned each time, because a signal does not notice a change made inside the
    // old one.
    this.folded.value = folded.includes(section) ? folded.filter((other) => other !== section) : [...folded, section];
    // The last section opens downwards past the end of the list, so the list is scrolled to bring
    // its groups into sight.
    if (section === this.sections.at(-1)) this.list.scrollToEnd();
  }
}
