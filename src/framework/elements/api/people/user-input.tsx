import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { nls } from "@/resources/nls/user-input";
import { optionsFrom } from "../display/options";
import { field } from "../fields/field";
import { RadioField } from "../fields/radio-field";
import { SelectField } from "../fields/select-field";
import { clearUserChoice, nameOfChoice, targetKinds, type UserChoice } from "./user-choice";
import type { ListedUser } from "./users";

interface Props {
  /** The purpose of the choice, e.g. "Level 1". */
  label: string;
  /** An observable record, made by `newUserChoice`. */
  choice: UserChoice;
  /** The party whose users are offered; without one, the bank's administrators are. */
  partyId?: string;
  /** Returns false for users who aren't offered. One who was chosen before is still shown. */
  offers?: (user: ListedUser) => boolean;
  disabled?: boolean;
  /** True if it can't be changed whether a user or a group is chosen. */
  disableButtonSet?: boolean;
}

const options = Object.entries(targetKinds).map(([value, { label }]) => ({ value, label }));

/** A user or a user group, such as the approver of a level. */
export const UserInput = observer(({ label, choice, partyId, offers = () => true, disabled, disableButtonSet }: Props) => {
  const { buttonSet } = choice;
  const { member, ...kind } = targetKinds[buttonSet];
  const [found] = useState(() => reading((kind: UserChoice["buttonSet"], partyId?: string) => targetKinds[kind].fetch(partyId)));
  useEffect(() => {
    found.clear();
    found.read(buttonSet, partyId);
  }, [found, buttonSet, partyId]);

  const candidates = found.value;
  const chosen = choice[member];
  // A stored choice contains only the key. The name is added once the list is there.
  useEffect(() => {
    const details = candidates?.find(({ value }) => value === chosen)?.details;
    if (details) choice.additionalDetails = details;
  }, [choice, candidates, chosen]);

  return (
    <>
      <RadioField
        label={label}
        options={options}
        disabled={disabled || disableButtonSet}
        {...field(choice, "buttonSet", () => clearUserChoice(choice))}
      />
      <SelectField
        label={kind.label}
        placeholder={kind.placeholder}
        required={nls.common.placeholder.Empty}
        options={optionsFrom(found, (all) => all.filter(({ user }) => !user || offers(user)))}
        storedLabel={() => nameOfChoice(choice)}
        disabled={disabled}
        {...field(choice, member, () => {
          choice.additionalDetails = null; // belonged to the previous choice
        })}
      />
    </>
  );
});
