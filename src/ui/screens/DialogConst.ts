import { nameTable } from './nameTable';

/** The names of the dialogs. */
export const DialogConst = nameTable(
  // Screen framework and rewards
  'SpDialog',
  'TopDialog',
  'TreasureBoxDialog',
  'UseItemDialog',
  'ItemDesDaialog',
  'GetDialog',
  'GoDialog',
  // Home city
  'DeleteDialog',
  'BuildSuccessDialog',
  'DissTroopDialog',
  'InjureTroopDialog',
  'TechSure1Dialog',
  'TechSure2Dialog',
  'TechSuccessDialog',
  'OffLineDialog',
  // Heroes
  'CharacterDesDialog',
  'GetHeroDialog',
  'GetCaptiveDialog',
  'HeroSelectedLegatusDailog',
  'LegatusDesDialog',
  'RebirthDialog',
  'UseExpBookDialog',
  // Hero recruitment
  'HeroMoneyDialog',
  'FavorHeroInfoDialog',
  // World map
  'FindDialog',
  'AlarmDialog',
  'BattleInfoDialog',
  // Campaign
  'GetItemDialog',
  // Siege
  'WinDialog',
  // Items
  'ItemListDialog',
  'ItemListTimeDialog',
  'ItemBuyAndUseDialog',
  'ItemShowDialog',
  'ItemUseDialog',
  'ItemDropDialog',
  'ItemBuyDialog',
  'UseItemBuffDialog',
  // Legions and nations
  'CreaterLegionDialog',
  'LegionMemberInfoDialog',
  'LegionPromoteDialog',
  'LegionPermissionDialog',
  'MilitaryChallengeDialog',
  // Chat, role and settings
  'ChangeNameDialog',
  'ChangeNoticeDialog',
  'UpLevelDialog',
  // Arena
  'ArenaBonusDialog',
);
