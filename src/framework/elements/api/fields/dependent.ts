import { observable, observableRef } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { readAgain } from "@/base-models/service-base";
import type { Option } from "../display/options";
import { field } from "./field";
import { nothingLike } from "./field-state";

type Options = readonly Option[];
type LookUps<Row> = { [Member in keyof Row]?: (row: Row) => Promise<Options> | Options };

/**
 * Choices that depend on one another, in the order of their look-ups. A change clears those that follow and reads the next one's options;
 * an answer that comes after another change is dropped. A template shows them by
 * `<SelectField label="City" {...vm.places.field("city")} />`.
 */
export function dependent<Row extends object, Given extends LookUps<Row>>(row: Row, lookUps: Given) {
  type Member = keyof Given & keyof Row & string;
  const members = Object.keys(lookUps) as Member[];
  const each = <T>(value: T) => Object.fromEntries(members.map((member) => [member, value])) as Record<Member, T>;
  const options = observable(each<Options | undefined>([]), each(observableRef));
  const failed = observable(each(false));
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
      const answer = await unlessFailed(() => lookUps[member]!(row));
      if (present !== change) return;
      options[member] = answer;
      failed[member] = !answer;
      if (!row[member]) return;
    }
  }

  function chosen(at: number): void {
    change++;
    for (const member of members.slice(at + 1)) {
      row[member] = nothingLike(row[member]) as Row[Member];
      options[member] = [];
    }
    if (row[members[at]!]) readFrom(at + 1);
  }

  readFrom(0);

  return {
    field<Name extends Member>(member: Name) {
      const at = members.indexOf(member);
      const before = members[at - 1];
      const retry = () => {
        readAgain();
        readFrom(at);
      };
      return {
        ...field(row, member, () => chosen(at)),
        options: options[member],
        source: { busy: !options[member] && !failed[member], failed: failed[member], retry },
        disabled: !!before && !row[before],
      };
    },
  };
}
