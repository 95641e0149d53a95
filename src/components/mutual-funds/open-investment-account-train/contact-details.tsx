/*
 * Edits the customer's address, phone numbers and email addresses directly in the application
 * record. Phone numbers and email addresses share one array, which `Contacts` shows twice, each
 * time with only the entries that have a value for its member. A null therefore hides an entry
 * from that list, while an empty string shows a field that is still to be filled in.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as shared } from "../orders/order.texts";
import type { NewInvestmentAccount } from "./model";
import { contact as texts } from "./texts";
import type { OpeningViewModel } from "./view-model";

export function ContactDetails({ vm }: { vm: OpeningViewModel }) {
  const { addressDetails, contactDetails } = vm.openInvestmentAccountData;
  // A new application is created with exactly one address, and `fillIn` changes that one in place,
  // so the first element exists.
  const address = addressDetails[0]!;
  return (
    <>
      <FormSection>
        <SelectField label={texts.country} required placeholder={shared.select} options={vm.countries} {...field(address, "country")} />
        <TextField label={texts.state} required maxLength={50} {...field(address, "state")} />
        <TextField label={texts.city} required maxLength={50} {...field(address, "city")} />
        <TextField label={texts.pin} required maxLength={12} {...field(address, "pin")} />
        <TextField label={texts.address1} required maxLength={80} {...field(address, "address1")} />
        <TextField label={texts.address2} maxLength={80} {...field(address, "address2")} />
      </FormSection>
      <Contacts contacts={contactDetails} member="phoneNumber" />
      <Contacts contacts={contactDetails} member="email" />
    </>
  );
}

type Contact = NewInvestmentAccount["contactDetails"][number];

/**
 * The keys are also the property names in a contact, which lets `Contacts` use `member` for both
 * lookups. `as const` keeps values such as "tel" and "regExp" as literals instead of plain
 * strings.
 */
const kinds = {
  phoneNumber: {
    label: texts.number,
    further: texts.alternateNumber,
    help: texts.numberHint,
    add: texts.addNumber,
    addTitle: texts.addNumberTitle,
    remove: texts.deleteNumber,
    exists: texts.numberExists,
    maxLength: 12,
    validator: [{ type: "regExp", options: { pattern: "\\+?[0-9]{6,12}", messageDetail: texts.numberHint } }],
    inputMode: "tel",
  },
  email: {
    label: texts.email,
    further: texts.alternateEmail,
    help: texts.emailHint,
    add: texts.addEmail,
    addTitle: texts.addEmailTitle,
    remove: texts.deleteEmail,
    exists: texts.emailExists,
    maxLength: 50,
    validator: "EMAIL",
    inputMode: "email",
  },
} as const;

/** The first contact contains both a phone number and an email address, each further one only one of them. */
const Contacts = observer(({ contacts, member }: { contacts: Contact[]; member: keyof typeof kinds }) => {
  // What remains in `kind` is spread onto the text field, so a property added to `kinds` becomes a
  // prop of the field unless it is taken out here.
  const { label, further, add, addTitle, remove, exists, ...kind } = kinds[member];
  // With a first contact holding both values and a second one holding only an email address, this
  // gives one entry for phone numbers and two for email addresses. Positions here differ from
  // those in `contacts`, which is why removal looks up the index again. The first entry has no
  // remove button, as removing it would drop the other kind of value too.
  const own = contacts.filter((contact) => contact[member] != null);
  return (
    <FormSection>
      {own.map((contact, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the contacts have no key of their own
        <div key={at}>
          <TextField
            label={at ? further : label}
            required
            {...kind}
            rule={(value) => own.slice(0, at).some((earlier) => earlier[member]?.toLowerCase() === value.toLowerCase()) && exists}
            {...field(contact as Record<typeof member, string>, member)}
          />
          {at > 0 && (
            <Button variant="subtle" color="red" title={texts.deleteTitle} onClick={() => contacts.splice(contacts.indexOf(contact), 1)}>
              {remove}
            </Button>
          )}
        </div>
      ))}
      <Button
        variant="default"
        title={addTitle}
        onClick={() => contacts.push({ contactType: "HPH", phoneNumber: null, email: null, [member]: "" })}
      >
        {add}
      </Button>
    </FormSection>
  );
});
