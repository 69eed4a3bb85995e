import { properties } from '@/rules/text';

const groups = properties('properties_item');

/** The named groups of items that particular actions accept. */
export class ItemInfo {
  static readonly instance = new ItemInfo();

  getGroupIds(key: string): string[] {
    return groups(key).replace(/\s/g, '').split(',');
  }
}
