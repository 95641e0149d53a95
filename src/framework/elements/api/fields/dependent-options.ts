import { observable, observableRef } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { answering, closeAnswers } from "@/base-models/messages";
import { showErrorsWhile, skipReadCache } from "@/base-models/service-base";
import { type Option, toSelectOption } from "../display/options";
import { field } from "./field";
import { nothingLike } from "./field-state";
import { heldSince } from "./held";

type Options = readonly Option[];
type LookUps<Row> = { [Member in keyof Row]?: (row: Row) => Promise<Options> | Options };
type OptionsOf<LookUp> = LookUp extends (row: never) => infer Found ? Awaited<Found> : never;

/**
 * Choices that depend on one another, in the order of their look-ups. A change clears those that follow and reads the next one's options.
 * A template shows them by `<SelectField label="City" {...vm.places.field("city")} />`.
 *
 * An answer that comes after another change is dropped whole. So a look-up only reads: what it knows of an option beside its label it hands on with
 * it, `{ value, label, biller }`, and `chosen("billerId")?.biller` finds it there; what is to follow, in another field or in words, stands in
 * `onAnswer`.
 */
export function dependentOptions<Row extends object, Given extends LookUps<Row>>(
  row: Row,
  lookUps: Given,
  onAnswer: { [Member in keyof Given]?: (options: OptionsOf<Given[Member]>) => void } = {},
) {
  type Member = keyof Given & keyof Row & string;
  const members = Object.keys(lookUps) as Member[];
  const each = <T>(value: T) => Object.fromEntries(members.map((member) => [member, value])) as Record<Member, T>;
  const options = observable(each<Options | undefined>([]), each(observableRef));
  const failed = observable(each(false));
  const askers = each((): boolean => false);
  let change = 0;

  function begin(member: Member): void {
    options[member] = undefined;
    failed[member] = false;
  }

  /** On to the first that is still to be chosen: a stored record has its choices already. */
  async function readFrom(at: number): Promise<void> {
    const present = ++change;
    const following = members.slice(at);
    // What follows a choice is on its way, too, though it is read later.
    for (const member of following) {
      begin(member);
      if (!row[member]) break;
    }
    for (const member of following) {
      begin(member);
      const earlier = members.slice(0, members.indexOf(member));
      const values = earlier.map((one) => row[one]);
      /** The first that is another by now: a form may be emptied or filled in past these fields, too. */
      const changed = () => earlier.findIndex((one, place) => row[one] !== values[place]);
      const counts = () => present === change && changed() < 0;
      askers[member] = counts;
      const answer = await showErrorsWhile(counts, () => unlessFailed(() => lookUps[member]!(row)));
      if (present !== change) return;
      if (!counts()) return follow(changed());
      options[member] = answer;
      failed[member] = !answer;
      if (answer) answering([counts], () => onAnswer[member]?.(answer as OptionsOf<Given[Member]>));
      if (!row[member]) return;
    }
  }

  /** Reads the options of what follows a choice. What was said of those after an earlier choice is over. */
  function follow(at: number): void {
    change++;
    for (const member of members.slice(at + 1)) {
      options[member] = [];
      closeAnswers(askers[member]);
    }
    if (row[members[at]!]) readFrom(at + 1);
  }

  function chosen(at: number): void {
    for (const member of members.slice(at + 1)) {
      row[member] = nothingLike(row[member]) as Row[Member];
      heldSince(row, member);
    }
    follow(at);
  }

  /** The bank has nothing there to choose from. */
  const isLacking = (at: number): boolean =>
    at >= 0 && options[members[at]!]?.length === 0 && (!at || !!row[members[at - 1]!] || isLacking(at - 1));

  readFrom(0);

  return {
    /** The option that is chosen, with all that its look-up has handed on with it. */
    chosen: <Name extends Member>(member: Name) =>
      options[member]?.find((option) => toSelectOption(option).value === row[member]) as OptionsOf<Given[Name]>[number] | undefined,

    field<Name extends Member>(member: Name) {
      const at = members.indexOf(member);
      const before = members[at - 1];
      const retry = () => {
        skipReadCache();
        readFrom(at);
      };
      /** A record that was filled in meanwhile has a choice whose options are read only after those before it. */
      const isToCome = !!row[member] && members.slice(0, at).some((one) => !options[one] && !failed[one]);
      return {
        ...field(row, member, () => chosen(at)),
        options: {
          value: isToCome ? undefined : (options[member] as OptionsOf<Given[Name]> | undefined),
          busy: isToCome || (!options[member] && !failed[member]),
          failed: !!failed[member],
          retry,
        },
        disabled: !!before && !row[before] && !isLacking(at - 1),
      };
    },
  };
}
