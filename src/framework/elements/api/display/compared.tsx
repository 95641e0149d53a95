import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { createPortal } from "react-dom";

interface Comparison {
  /** The content that each element showed for the record before the change, by the element's key. */
  noted: Record<string, unknown>;
  /** Stores what an element shows. Only set while the record before the change is rendered. */
  note?: (key: string, content: unknown) => void;
}

const Comparison = createContext<Comparison | null>(null);

/** True if the bank has already made the change, so that old values are no longer shown. */
export const Changed = createContext(false);

interface Props {
  /** The same as `children`, but for the record before the change. It's rendered invisibly, only to find out what it shows. */
  before: ReactNode;
  children: ReactNode;
}

/** Makes the rows and tables within it show old and new values. */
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

/** The part of the page in which an element stands. Elements in different parts aren't compared. */
const Place = createContext("");

interface ChoiceProps<Id extends string> {
  ids: readonly Id[];
  chosen: Id;
  children: (id: Id) => ReactNode;
}

/** Shows one of several contents, such as the tabs of a page. When a change is reviewed, each is compared with its own previous content. */
export function OneShown<Id extends string>({ ids, chosen, children }: ChoiceProps<Id>) {
  const isUnseen = !!useContext(Comparison)?.note;
  return (isUnseen ? ids : [chosen]).map((id) => (
    <Place key={id} value={id}>
      {children(id)}
    </Place>
  ));
}

/**
 * Returns what the element of this name showed before the change. Undefined if no change is being compared. `wording` returns the content
 * as text: the content has changed only if the text has.
 */
export function useEarlier<Content>(name: string, content: Content, wording: () => string): Content | undefined {
  const comparison = useContext(Comparison);
  const key = `${useContext(Place)} ${name}`;
  const note = comparison?.note;
  const said = note && wording();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a different text matters
  useLayoutEffect(() => note?.(key, content), [key, said]);
  return note ? undefined : (comparison?.noted[key] as Content | undefined);
}
