/*
 * Lets the user tick the counterparties of a program, shown as a list or as cards with an index of
 * letters. Available and no longer available parties are merged into one sorted list, which can be
 * narrowed to the ticked ones. Checkboxes and bulk buttons hand a complete new array of ids to the
 * bound field, which owns the value, while the view and the filter are local state. The index
 * relies on the sorting and on the rendered items having the same order as the list.
 */
import { Avatar, Button, Checkbox } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useId, useRef, useState } from "react";
import { format } from "@/base-models/formatters";
import { type View, ViewChoice } from "@/framework/elements/api/display/view-choice";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { useField } from "@/framework/elements/api/fields/use-field";
import type { Counterparty } from "@/records/supply-chain";
import { counterpartyAddress } from "../counterparties";
import styles from "./link-field.module.css";
import { linking as nls } from "./texts";

/** Returns the initials of a name's first two words, without changing their case. */
export const monogram = (name: string): string =>
  name
    .split(/\s+/)
    .filter(Boolean)
    .slice(0, 2)
    .map((word) => word.charAt(0))
    .join("");

/** The details of a party that the field shows. */
type Linkable = Pick<Counterparty, "nonCustomerId" | "name" | "ScfTmNcAddressMasterDTO">;

/**
 * A missing or empty name gives "", which compares lower than every letter, so the index never
 * leads to such a party. The same goes for a name that starts with a digit.
 */
const letterOf = ({ name }: Linkable) => (name ?? "").charAt(0).toUpperCase();

/**
 * Upper case is needed here, since the first letters of the names are put in upper case before
 * they're compared.
 */
const alphabet = [..."ABCDEFGHIJKLMNOPQRSTUVWXYZ"];

/**
 * Finds the party to which a letter of the index leads: the first one whose name begins with this letter or a later one. Undefined if there
 * is none.
 */
export const partyUnder = (letter: string, parties: readonly Linkable[]): Linkable | undefined =>
  parties.find((party) => letterOf(party) >= letter);

interface Props extends BindingProps<string[]> {
  parties: readonly Linkable[];
  /** Counterparties of the program that are no longer available, but can still be removed. */
  gone: readonly Linkable[];
  /** The ids of counterparties that can't be removed. */
  locked: readonly string[];
}

/** Selects the counterparties of a program. Its value contains their ids. */
export const LinkField = observer(({ parties, gone, locked, ...bound }: Props) => {
  const { value, change, control } = useField<string[]>({ ...bound, label: nls.list, required: nls.mandatory });
  const [view, setView] = useState<View>("list");
  const [onlyTicked, setOnlyTicked] = useState(false);
  const list = useRef<HTMLUListElement>(null);
  const id = useId();
  // Every change is built from this array. "Select all" adds the available parties, but not those
  // that are gone, and the set drops duplicates. "Deselect all" keeps the locked ids: with A and B
  // ticked and B locked, B remains.
  const ticked = value ?? [];
  // Sorting makes the first match in `partyUnder` the nearest one: with Adams and Miller, the
  // letter C leads to Miller and Z leads nowhere. `toSorted` leaves its source untouched, and
  // parties without a name come first.
  const all = [...parties, ...gone].toSorted((a, b) => (a.name ?? "").localeCompare(b.name ?? ""));
  // While the filter is on, unticking a party also takes it out of the list.
  const listed = onlyTicked ? all.filter(({ nonCustomerId }) => ticked.includes(nonCustomerId)) : all;
  // The position in `listed` serves as the index of the child element, so the list must render
  // exactly one element for each entry, in the same order.
  const goTo = (letter: string) => {
    const party = partyUnder(letter, listed);
    if (party) list.current?.children[listed.indexOf(party)]?.scrollIntoView?.({ block: "nearest" });
  };
  // This return has to stay below the hooks, which React must call in the same order on every
  // render.
  if (!all.length) return <p role="status">{nls.none}</p>;
  return (
    <div className={styles.wide}>
      <FieldGroup control={control}>
        <div className={styles.field}>
          <div className={styles.bar}>
            <ViewChoice label={nls.list} value={view} onChange={setView} />
            <Button size="compact-sm" variant="default" onClick={() => setOnlyTicked(!onlyTicked)}>
              {onlyTicked ? nls.showAll : nls.showSelected}
            </Button>
            <Button
              size="compact-sm"
              variant="default"
              onClick={() => change([...new Set([...ticked, ...parties.map(({ nonCustomerId }) => nonCustomerId)])])}
            >
              {nls.selectAll}
            </Button>
            <Button size="compact-sm" variant="default" onClick={() => change(ticked.filter((one) => locked.includes(one)))}>
              {nls.deselectAll}
            </Button>
          </div>
          <nav className={styles.index} aria-label={nls.characterIndex}>
            {alphabet.map((letter) => (
              <Button key={letter} size="compact-xs" variant="subtle" onClick={() => goTo(letter)}>
                {letter}
              </Button>
            ))}
          </nav>
          <ul className={styles.list} data-cards={view === "cards" || undefined} ref={list}>
            {listed.map(({ nonCustomerId, name, ScfTmNcAddressMasterDTO: [address] = [] }) => {
              // A locked party can't be toggled, and its row says that it's locked.
              const isLocked = locked.includes(nonCustomerId);
              return (
                <li key={nonCustomerId}>
                  <Checkbox
                    size="md"
                    aria-labelledby={`${id}-${nonCustomerId}`}
                    checked={ticked.includes(nonCustomerId)}
                    disabled={isLocked}
                    onChange={({ currentTarget: { checked } }) =>
                      change(checked ? [...ticked, nonCustomerId] : ticked.filter((other) => other !== nonCustomerId))
                    }
                  />
                  <Avatar size="md" aria-hidden>
                    {monogram(name ?? "")}
                  </Avatar>
                  <div className={styles.party}>
                    <span id={`${id}-${nonCustomerId}`}>{name}</span>
                    <small>{format(nls.id, { spokeId: nonCustomerId })}</small>
                    <small>{counterpartyAddress(address)}</small>
                    {isLocked && <small>{nls.locked}</small>}
                  </div>
                </li>
              );
            })}
          </ul>
        </div>
      </FieldGroup>
    </div>
  );
});
