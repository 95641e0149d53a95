/** A period in which a transaction has limits. */
interface Span {
  target: string;
  from: string;
  /** The first day without limits. Undefined if they don't end. */
  to?: string;
}

/** Checks if customers would have no limits for a transaction between two periods, or after the last one. */
export function missingTimes(spans: readonly Span[]): { gap: boolean; abruptEnd: boolean } {
  const counting = spans.filter(({ from, to }) => !to || to > from); // the others were withdrawn before their first day
  const inOrder = [...new Set(counting.map(({ target }) => target))].map((target) =>
    counting.filter((span) => span.target === target).toSorted((a, b) => a.from.localeCompare(b.from)),
  );
  return {
    gap: inOrder.some((own) => own.some(({ to }, at) => at < own.length - 1 && (!to || to < own[at + 1]!.from))),
    abruptEnd: inOrder.some((own) => !!own.at(-1)!.to),
  };
}
