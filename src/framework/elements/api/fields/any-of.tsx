import { createContext, type ReactNode, useState } from "react";

/** Fields of which the user has to fill in only one. */
export interface Alternatives {
  fields: Set<{ isEmpty(): boolean }>;
  missing?: string;
}

export const Alternatives = createContext<Alternatives | null>(null);

interface Props {
  /** The error that the first field shows while all are empty. Omit it if something else in the form says so. */
  missing?: string;
  children: ReactNode;
}

/** Contains fields of which any one is enough. So none of them is marked as required or as optional. */
export function AnyOf({ missing, children }: Props) {
  const [all] = useState((): Alternatives => ({ fields: new Set(), missing }));
  return <Alternatives value={all}>{children}</Alternatives>;
}
