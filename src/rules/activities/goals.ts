/** A goal's `progress`. Any value but the first two means claimed. */
export const GoalProgress = { pending: 0, reached: 1, claimed: 2 } as const;

/** An activity's `icon`. Any other value is a task activity, and the number of its banner. */
export const ActivityKind = { firstRecharge: 0, dailyRecharge: 1 } as const;
