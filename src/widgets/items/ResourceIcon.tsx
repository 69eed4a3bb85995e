import type { ResourceKey } from '@/game/resources/ResourceKey';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { AssetConst } from '@/platform/AssetConst';
import { Picture } from '@/ui';

/** A resource's picture, sized to stand in a line of text. */
export function ResourceIcon({ id, size = 44 }: { id: ResourceKey; size?: number }) {
  return <Picture src={AssetConst.getMoneyUrl(id)} size={size} alt={ResourcesInfo.getResourceName(id)} />;
}
