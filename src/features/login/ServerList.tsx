/*
 * Draws a `ServerChoice` as side tabs, a grid with the servers of the current tab and a foot
 * naming the server to be entered. It keeps no state: taps go to `selectTab` and `selectRow`,
 * whose signals bring the redraw, and the owner handles entering and closing.
 */
import { Button, Grid, indexed, Label, Row, Tabs, Window } from '@/ui';
import { ScenicPlate } from '@/widgets/ScenicPlate';
import css from './login.module.css';
import type { ServerChoice } from './ServerChoice';
import { ServerLine } from './ServerLine';
import { serverTitle } from './serverTabs';

interface ServerListProps {
  choice: ServerChoice;
  outdated: boolean;
  onEnter(): void;
  onClose(): void;
}

export function ServerList({ choice, outdated, onEnter, onClose }: ServerListProps) {
  // May lie outside the visible tab. After a tap on row 3, another tab highlights its row 0, yet
  // the foot still names the tapped server, and that one is entered.
  const selected = choice.selected.value;
  return (
    <Window name="serverview" title="选择服务器" size="large" row onClose={onClose}>
      <Tabs
        name="tabs"
        side
        width={280}
        value={choice.tab.value}
        options={indexed(choice.tabs.value.map(({ label }) => label))}
        onChange={(tab) => choice.selectTab(tab)}
      />
      <ScenicPlate scenery="scene/title" class={css.servers} grow padding={28} gap={20}>
        <Grid
          name="servers"
          label="服务器"
          columns={2}
          gap={20}
          items={choice.rows}
          selected={choice.highlightedRow.value}
          empty={choice.onRecentTab ? '没有最近登录的服务器' : '暂无服务器'}
          render={(server) => (
            <Row grow padding="18px 12px">
              <ServerLine server={server} />
            </Row>
          )}
          onSelect={(_, row) => choice.selectRow(row)}
        />
        <Row justify="between">
          <Label tone="gold" size="large">
            {selected && `即将进入：${serverTitle(selected)}`}
          </Label>
          <Button name="btn_start" size="large" disabled={outdated || choice.rows.length === 0} onClick={onEnter}>
            开始游戏
          </Button>
        </Row>
      </ScenicPlate>
    </Window>
  );
}
