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
 * Fields whose options depend on each other, such as country, state and city, in the order of their look-ups. A change of one clears those
 * that follow, and reads the options of the next one. A screen shows them by `<SelectField label="City" {...vm.places.field("city")} />`.
 *
 * A response that arrives after another change is ignored. So a look-up must only read. It can return other details with each option, `{
 * value, label, biller }`, for `chosen("billerId")?.biller`. What should happen after the response, such as filling in another field or
 * showing a message, belongs in `onAnswer`.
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

  /**
   * Reads the options of this field and the following ones, up to the first field without a value. In a stored record, all may have one.
   */
  async function readFrom(at: number): Promise<void> {
    const present = ++change;
    const following = members.slice(at);
    // The fields that follow a value count as loading, too, though their options are read later.
    for (const member of following) {
      begin(member);
      if (!row[member]) break;
    }
    for (const member of following) {
      begin(member);
      const earlier = members.slice(0, members.indexOf(member));
      const values = earlier.map((one) => row[one]);
      /**
       * Returns the index of the first earlier field whose value has changed in the meantime, or -1. The form may also be cleared or filled
       * in as a whole.
       */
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

  /**
   * Clears the options of the fields after this one, and reads those of the next field if this one has a value. Messages about the previous
   * options are closed.
   */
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

  /** True if the bank has no options for a field, so that the next one doesn't wait for it. */
  const isLacking = (at: number): boolean =>
    at >= 0 && options[members[at]!]?.length === 0 && (!at || !!row[members[at - 1]!] || isLacking(at - 1));

  readFrom(0);

  return {
    /** Returns the chosen option, with all details that its look-up has added. Undefined if there is none. */
    chosen: <Name extends Member>(member: Name) =>
      options[member]?.find((option) => toSelectOption(option).value === row[member]) as OptionsOf<Given[Name]>[number] | undefined,

    field<Name extends Member>(member: Name) {
      const at = members.indexOf(member);
      const before = members[at - 1];
      const retry = () => {
        skipReadCache();
        readFrom(at);
      };
      /**
       * True if the record was filled in while the options of an earlier field are still loading. Those of this field are read after them.
       */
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
