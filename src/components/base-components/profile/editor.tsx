/*
 * Shows a dialog whose inputs depend on the attribute being edited: address fields, an email
 * field, or a phone number with or without a separate country code. The inputs are bound directly
 * to the members of the edited object, so saving needs no arguments: the owner of that object
 * reads the changes from it.
 */
import { observer } from "mobx-react-lite";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { AddressInput } from "@/framework/elements/api/places/address-input";
import { nls as addressTexts } from "@/resources/nls/address";
import type { Edited } from "./edited";
import { nls } from "./texts";

const labels = { EMAIL: nls.email, PHONENO: nls.phone, FAXNO: nls.fax, ADDRESS: nls.address };

interface Props {
  /**
   * Has to be observable, including its nested phone and address, for this observer to render
   * again when they change.
   */
  edited: Edited;
  /**
   * Called when the form is submitted; closing the dialog is left to the owner, which stops
   * rendering it.
   */
  onSave: () => unknown;
  onCancel: () => void;
}

/** A dialog that changes one contact detail. */
export const Editor = observer(({ edited, onSave, onCancel }: Props) => {
  const { attributeName, hasAreaCode, phone } = edited;
  const label = labels[attributeName];
  // Computed for email and address too, but their branches don't use it.
  const validator = attributeName === "FAXNO" ? "Validate_Phone_No" : "MOBILE_NO"; // a fax machine has a landline number
  return (
    <Modal title={label} onClose={onCancel}>
      <FormPage onSubmit={onSave} onCancel={onCancel} submit={nls.save}>
        {attributeName === "ADDRESS" ? (
          <>
            <p>{nls.otherAddress}</p>
            <AddressInput address={edited.address} hideState />
            <TextField label={addressTexts.address3} maxLength={35} {...field(edited.address, "line3")} />
          </>
        ) : attributeName === "EMAIL" ? (
          <TextField label={label} required validator="EMAIL" autoComplete="email" inputMode="email" autoFocus {...field(edited, "text")} />
        ) : hasAreaCode ? (
          <>
            <TextField label={nls.countryCode} required validator="NUMBERS" maxLength={5} inputMode="tel" {...field(phone, "areaCode")} />
            <TextField label={label} required validator={validator} inputMode="tel" autoFocus {...field(phone, "number")} />
          </>
        ) : (
          <TextField label={label} required validator={validator} autoComplete="tel" inputMode="tel" autoFocus {...field(edited, "text")} />
        )}
      </FormPage>
    </Modal>
  );
});
