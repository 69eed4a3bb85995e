import { GeneralConstants } from '@/protocol';

/** The list after a push has added, replaced or removed one record. Other kinds of change leave it as it is. */
export function applyChange<T>(list: readonly T[], updateType: number, record: T, keyOf: (record: T) => unknown): T[] {
  const key = keyOf(record);
  switch (updateType) {
    case GeneralConstants.ADD_CHANGE_TYPE:
      return [...list, record];
    case GeneralConstants.UPDATE_CHANGE_TYPE: {
      const index = list.findIndex((held) => keyOf(held) === key);
      return index < 0 ? [...list] : list.with(index, record);
    }
    case GeneralConstants.REMOVE_CHANGE_TYPE:
      return list.filter((held) => keyOf(held) !== key);
    default:
      return [...list];
  }
}

/** The same for a list that may hold a record twice: an update replaces each of them. */
export function applyToEach<T>(list: readonly T[], updateType: number, record: T, keyOf: (record: T) => unknown): T[] {
  if (updateType !== GeneralConstants.UPDATE_CHANGE_TYPE) return applyChange(list, updateType, record, keyOf);
  const key = keyOf(record);
  return list.map((held) => (keyOf(held) === key ? record : held));
}
