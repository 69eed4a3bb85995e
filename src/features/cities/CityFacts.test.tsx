/*
 * Clicks the revenue picture in CityFacts and checks the number handed to the item dialog.
 */
import { fireEvent, render, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn, startTestGame } from '@/game/testing';
import { KeyValueBean, MapCityBean, PlayerEquipBean } from '@/protocol';
import { DialogConst, screens } from '@/ui';
import { CityFacts } from './CityFacts';

it('counts the pieces that the player owns in the bubble of an equipment revenue', async () => {
  await startTestGame();
  // Two pieces with ids of their own share one equipId, so the expected count is 2.
  logIn({ equips: [1, 2].map((id) => PlayerEquipBean.create({ id, equipId: 'equip1' })) });
  // The stub records the call and keeps the dialog itself from opening.
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  // The revenue's own value is 1, so it cannot be mistaken for the owned count.
  const equips = [KeyValueBean.create({ id: 'equip1', value: 1 })];
  render(<CityFacts city={MapCityBean.create({ items: [], equips })} />);
  fireEvent.click(screen.getByRole('button'));
  expect(open).toHaveBeenCalledWith(DialogConst.ItemDesDaialog, expect.objectContaining({ num: 2 }));
});
