/*
 * Lets the user choose a type of target and then its value, both kept in the shared record
 * `target`. The type selects a component from `values`, which leaves its result in `mappedValue`.
 * A segment takes one more step, as its user type determines which segments can be chosen.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import type { MappingType } from "@/records/mapping-targets";
import { fetchUserTypes } from "@/records/roles";
import { fetchUser } from "@/records/users";
import { nls } from "@/resources/nls/mapping-target";
import { useReading } from "../calls/use-reading";
import { field } from "../fields/field";
import { SelectField } from "../fields/select-field";
import { TextField } from "../fields/text-field";
import { clearTarget, fetchMappingTypes, fetchSegmentChoices, fetchUnitChoices, type TargetChoice } from "./mapping-targets";
import { PartyInput } from "./party-input";

interface Props {
  /** An observable record, made by `newTarget`. Its `mappedType` and `mappedValue` are sent to the bank. */
  target: TargetChoice;
  /** Offers only segments that are enabled. */
  onlyEnabled?: boolean;
}

/**
 * Fields that determine to whom something applies, such as a brand or a dashboard: first the type, then e.g. the user, party or segment.
 */
export const MappingTarget = observer(({ target, onlyEnabled }: Props) => {
  const types = useReading(fetchMappingTypes);
  // Without an entry for the type, this is undefined and no second field is shown. "PARTY", for
  // instance, gives `Company`. The capital letter matters, as JSX takes lower-case names for HTML
  // elements.
  const Value = values[target.mappedType];
  return (
    <>
      <SelectField
        label={nls.mappingType}
        placeholder={nls.selectMapping}
        required={nls.incomplete}
        options={types}
        {...field(target, "mappedType", () => clearTarget(target))}
      />
      {Value && <Value target={target} onlyEnabled={onlyEnabled} />}
    </>
  );
});

/**
 * The check looks the user up by the trimmed name. Undefined means that the name is accepted,
 * while a rejected call becomes the text to show at the field.
 */
const User = ({ target }: Props) => (
  <TextField
    label={nls.value}
    required={nls.noValue}
    check={(userName) =>
      fetchUser(userName.trim(), { showMessage: false }).then(
        () => undefined,
        () => nls.invalidUser,
      )
    }
    {...field(target, "mappedValue")}
  />
);

const Company = ({ target }: Props) => (
  <PartyInput
    label={nls.partySearch}
    required={nls.noValue}
    {...field(target, "party", (party) => {
      // The field keeps the whole party in `target.party`, so its ID has to be copied to the value
      // that is sent. An emptied field gives "".
      target.mappedValue = party?.id.value ?? "";
    })}
  />
);

const Segment = observer(({ target, onlyEnabled }: Props) => {
  const { userType } = target;
  const userTypes = useReading(fetchUserTypes);
  // Created once per mounted field, so that the segments survive rendering. The function keeps the
  // `onlyEnabled` of the first rendering.
  const [segments] = useState(() =>
    reading((userType: string) => fetchSegmentChoices({ enterpriseRole: userType, status: onlyEnabled ? "ENABLED" : undefined })),
  );
  // Also runs on mounting, so a target that already has a user type gets its list of segments at
  // once.
  useEffect(() => {
    // Drops the previous user type's segments before the new ones are requested. Without a user
    // type, nothing is requested.
    segments.clear();
    if (userType) segments.read(userType);
  }, [segments, userType]);
  return (
    <>
      <SelectField
        label={nls.userType}
        required={nls.incomplete}
        options={userTypes}
        {...field(target, "userType", () => {
          // The chosen segment came from the previous user type's list and may be missing from the
          // next, so it can't stay.
          target.mappedValue = "";
        })}
      />
      <SelectField
        label={nls.segment}
        placeholder={nls.selectSegment}
        required={nls.noValue}
        disabled={!userType}
        options={userType ? segments : []}
        {...field(target, "mappedValue")}
      />
    </>
  );
});

/**
 * Here the user type is itself the value, so it goes to `mappedValue`. In `Segment`, it goes to
 * `userType` and only narrows the choice.
 */
const UserType = ({ target }: Props) => (
  <SelectField label={nls.userType} required={nls.noValue} options={useReading(fetchUserTypes)} {...field(target, "mappedValue")} />
);

const Entity = ({ target }: Props) => (
  <SelectField label={nls.entity} required={nls.noValue} options={useReading(fetchUnitChoices)} {...field(target, "mappedValue")} />
);

/**
 * The `Record` type requires a component for each `MappingType`, so a new type doesn't compile
 * until it has one here. `MappingTarget` can stand above this constant because it reads it only
 * when rendered.
 */
const values: Record<MappingType, (props: Props) => React.ReactNode> = {
  USER: User,
  PARTY: Company,
  SEGMENT: Segment,
  ROLE: UserType,
  BANK: Entity,
};
