/*
 * Extends the product's nominee form with contact details, stricter input rules and a preset
 * country. `NomineeFields` draws the form itself and takes the additions as props. The guardian
 * gets the same contact fields as the nominee, plus an age and a relation.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { NomineeFields } from "@/components/nominee/nominee-fields";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type ComponentParams, childScreen } from "@/framework/screen";
import type { Guardian, Nominee } from "@/records/nominees";
import { nomineeCountry, phoneRule, zipRule } from "./rules";
import { nls } from "./texts";

const ways = [
  { value: "existing", label: nls.existing },
  { value: "new", label: nls.new },
] as const;

/**
 * Serves both kinds of person. The casts only satisfy the type check: the values are still read
 * from and written to the person given, so a guardian's phone number stays with the guardian.
 */
const Contact = observer(({ person }: { person: Nominee | Guardian }) => (
  <>
    <TextField label={nls.line3} maxLength={35} {...field(person.address, "line3")} />
    <TextField
      label={nls.phone}
      help={nls.phoneHint}
      rule={phoneRule}
      maxLength={10}
      inputMode="numeric"
      {...field(person as Nominee, "phone")}
    />
    <TextField label={nls.email} validator="EMAIL" {...field(person as Nominee, "email")} />
  </>
));

/**
 * The age rule rejects 17 and accepts 18, since it returns the message just for ages below 18.
 */
const MoreOfGuardian = observer(({ guardian }: { guardian: Guardian }) => {
  const relations = useReading(() => enumeration("nomineeRelations"));
  return (
    <>
      <Contact person={guardian} />
      <NumberField label={nls.age} required rule={(age) => age! < 18 && nls.errors.age} {...field(guardian, "age")} />
      <SelectField label={nls.relation} options={relations} {...field(guardian, "relation")} />
    </>
  );
});

/**
 * The hint for the postal code depends on the country, and disappears when the user picks another
 * one than `nomineeCountry`.
 */
const fields = childScreen((nominee: Nominee) => (
  <NomineeFields
    nominee={nominee}
    ways={ways}
    country={nomineeCountry}
    bornSince="1900-01-01"
    bornHint={nls.bornHint}
    zipRule={zipRule}
    town={nls.town}
    zipHelp={({ country }) => (country === nomineeCountry ? nls.zipHint : undefined)}
    more={<Contact person={nominee} />}
    moreOfGuardian={(guardian) => <MoreOfGuardian guardian={guardian} />}
  />
));

/** This bank also asks for contact details of the nominee and the guardian. It initially assumes that the nominee lives in India. */
export default {
  ...fields,
  // Fills in the country before the form is created, so that the form starts with it. `||=` keeps
  // a country that is already set, as when an existing nominee is edited. The address object
  // itself has to exist.
  create(given: ComponentParams<object, Nominee>) {
    given.rootModel.address.country ||= nomineeCountry;
    return fields.create(given);
  },
};
