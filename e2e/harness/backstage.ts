// Runs in the page, beside the client and on the same modules. `serveBackstage` puts it there.
import { ItemStorage } from '@/game/items/ItemStorage';
import { openDialog, openView } from '@/ui';

const backstage = { openView, openDialog, bag: ItemStorage.instance };

declare global {
  interface Window {
    backstage: typeof backstage;
  }
}

window.backstage = backstage;
