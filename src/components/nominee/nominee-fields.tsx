import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { AddressInput } from "@/framework/elements/api/places/address-input";
import { fetchNominees, type Guardian, type Nominee, type NomineeAddress } from "@/records/nominees";
import { nls } from "./add-edit-nominee.texts";
import { ExistingNominee } from "./existing-nominee";
import { readNominee } from "./model";
import { birthChanged, replaceNominee } from "./nominee";

const texts = nls.nomineeDetails;

interface Props {
  nominee: Nominee;
  /** The labels of the two ways to name a nominee, in the order in which they are shown. */
  ways?: readonly { value: "new" | "existing"; label: string }[];
  /** The initial country of a new nominee's address. */
  country?: string;
  /** The earliest date of birth that is accepted. */
  bornSince?: string;
  bornHint?: string;
  zipRule?: (address: NomineeAddress) => string | false;
  /** The label of the town. `zipHelp` returns a hint for the zip code. */
  town?: string;
  zipHelp?: (address: NomineeAddress) => string | undefined;
  /** Further fields about the nominee. `moreOfGuardian` returns those about the guardian. */
  more?: ReactNode;
  moreOfGuardian?: (guardian: Guardian) => ReactNode;
}

const usual = [
  { value: "new", label: nls.nominationType.new },
  { value: "existing", label: nls.nominationType.existing },
] as const;

/** The fields for a nominee. They edit the record of the surrounding screen. */
export const NomineeFields = observer((props: Props) => {
  const { nominee, ways = usual, country, bornSince, bornHint, zipRule, town, zipHelp, more, moreOfGuardian } = props;
  // If the nominee already has a name, e.g. because an existing one is changed, neither way is selected.
  const [way, setWay] = useState<"new" | "existing" | "">(nominee.name ? "" : "new");
  const [choosing, setChoosing] = useState(false);
  const [known] = useState(() => reading(() => fetchNominees()));
  const relations = useReading(() => enumeration("nomineeRelations"));
  // The fields of an address load the states themselves, so they are replaced for another nominee.
  const [taken, setTaken] = useState(0);

  const choose = (next: "new" | "existing") => {
    if (next === "existing") {
      known.readOnce();
      return setChoosing(true);
    }
    setWay(next);
    replaceNominee(nominee, {}, country);
    setTaken(taken + 1);
  };
  const { guardian } = nominee;
  const addressOf = (address: NomineeAddress) => (
    <AddressInput
      key={taken}
      byValue
      address={address}
      zipRule={zipRule && (() => zipRule(address))}
      town={town}
      zipHelp={zipHelp?.(address)}
    />
  );
  return (
    <>
      <FormSection heading={texts.heading}>
        {nominee.accountId && <ReadOnly label={texts.accountNumber} value={nominee.accountId} />}
        <RadioField
          label={nls.nominationType.label}
          required={false}
          options={ways}
          value={way}
          onChange={(next) => choose(next as "new" | "existing")}
        />
        <TextField label={texts.name} required maxLength={70} {...field(nominee, "name")} />
        <BirthDateField
          label={texts.dateOfBirth}
          required
          min={bornSince}
          help={bornHint}
          {...field(nominee, "dateOfBirth", () => birthChanged(nominee))}
        />
        <SelectField label={texts.relation} required options={relations} {...field(nominee, "relation")} />
        {addressOf(nominee.address)}
        {more}
      </FormSection>
      {guardian && (
        <FormSection heading={texts.guardianNote}>
          <TextField label={texts.guardianName} required maxLength={70} {...field(guardian, "name")} />
          {addressOf(guardian.address)}
          {moreOfGuardian?.(guardian)}
        </FormSection>
      )}
      {choosing && (
        <ExistingNominee
          nominees={known}
          onChoose={(chosen) =>
            readThen(
              // The list doesn't contain the contact details of the nominee and the guardian.
              () => unlessFailed(() => readNominee(chosen.accountId!.value)),
              (own) => {
                replaceNominee(nominee, { ...chosen, ...own });
                setTaken(taken + 1);
                setWay("existing");
                setChoosing(false);
              },
            )
          }
          onClose={() => setChoosing(false)}
        />
      )}
    </>
  );
});
