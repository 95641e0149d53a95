import { createContext, type ReactNode, useState } from "react";

/** Fields of which one is enough. */
export interface Alternatives {
  fields: Set<{ isEmpty(): boolean }>;
  missing?: string;
}

export const Alternatives = createContext<Alternatives | null>(null);

interface Props {
  /** Said by the first one while all are empty, where not something else says it. */
  missing?: string;
  children: ReactNode;
}

/** Any one of the fields in it will do, so none is marked as a must or as optional. */
export function AnyOf({ missing, children }: Props) {
  const [all] = useState((): Alternatives => ({ fields: new Set(), missing }));
  return <Alternatives value={all}>{children}</Alternatives>;
}
