/*
 * Exports four small callbacks for buildings, production, camps and plots; `previewCamp` opens the
 * enemy view and the others have empty bodies.
 */
import type { BuildingBean, ExerBean, FieldEnemyBean, ViewExerResponse } from '@/protocol';
import { openView, PanelConst } from '@/ui';

export const openSpeedBuilding = (_building: BuildingBean) => {};
export const openSpeedProduce = () => {};
export const previewCamp = (_camp: FieldEnemyBean) => openView(PanelConst.EnemyInfoResListView, undefined as never);
export const previewPlot = (_stage: ExerBean, _reply: ViewExerResponse) => {};
