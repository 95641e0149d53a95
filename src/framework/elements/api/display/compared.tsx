import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { createPortal } from "react-dom";

interface Comparison {
  /** What each element showed of the record before its change, by its key. */
  noted: Record<string, unknown>;
  /** Takes it down, where that is what the element is drawn for. */
  note?: (key: string, content: unknown) => void;
}

const Comparison = createContext<Comparison | null>(null);

/** Set where a change is told that the bank has made: what stood there before is over. */
export const Changed = createContext(false);

interface Props {
  /** What `children` show, of the record as it was. Drawn for its content only: nobody sees it. */
  before: ReactNode;
  children: ReactNode;
}

/** Has the rows and tables in it show old and new. */
export function Compared({ before, children }: Props) {
  const [noted, setNoted] = useState<Record<string, unknown>>({});
  const [unseen] = useState(() => document.createElement("div"));
  if (useContext(Changed) || !before) return children;
  const note = (key: string, content: unknown) => setNoted((all) => ({ ...all, [key]: content }));
  return (
    <>
      {createPortal(<Comparison value={{ noted, note }}>{before}</Comparison>, unseen)}
      <Comparison value={{ noted }}>{children}</Comparison>
    </>
  );
}

/** Where an element stands: what is shown at different places isn't compared. */
const Place = createContext("");

interface ChoiceProps<Id extends string> {
  ids: readonly Id[];
  chosen: Id;
  children: (id: Id) => ReactNode;
}

/** Shows one of several, such as the tabs of a page. Of the record as it was, each is compared with itself. */
export function OneShown<Id extends string>({ ids, chosen, children }: ChoiceProps<Id>) {
  const isUnseen = !!useContext(Comparison)?.note;
  return (isUnseen ? ids : [chosen]).map((id) => (
    <Place key={id} value={id}>
      {children(id)}
    </Place>
  ));
}

/** What the element of this name showed before the change, if one is reviewed. `wording` tells when its content is another. */
export function useEarlier<Content>(name: string, content: Content, wording: () => string): Content | undefined {
  const comparison = useContext(Comparison);
  const key = `${useContext(Place)} ${name}`;
  const note = comparison?.note;
  const said = note && wording();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what it says counts
  useLayoutEffect(() => note?.(key, content), [key, said]);
  return note ? undefined : (comparison?.noted[key] as Content | undefined);
}
