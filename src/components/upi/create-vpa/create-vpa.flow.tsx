/*
 * Creates a VPA from a typed name, or edits one that is passed in. The presence of vpa in the
 * entered values tells the two apart: it replaces the name field with the fixed address, and it
 * decides the texts and the call that is sent. In both cases the request holds just the full
 * address and the id of the account.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { withLabel } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { createVpa, fetchVpas, isAvailable, updateVpa, type Vpa } from "../upi";
import { nls } from "./texts";

const { createVpa: labels } = nls;
const { status } = labels.checkVpaAvailability;

/**
 * name matters only for a new address; vpa is set only when editing.
 */
interface Entered {
  name: string;
  account: Account | null;
  vpa?: Vpa;
}

/** The name of a new virtual payment address (VPA). The bank's own handle is added to it. */
const Name = observer(({ entered }: { entered: Entered }) => {
  // Holds the name for which the button's action last ran. The help says "Available" only while
  // the field still has that name: after checking "anna", typing "annab" brings back the plain
  // address.
  const [checked, setChecked] = useState("");
  // Gives false for a free address and the error text for a taken one. The handle is added first,
  // because the bank is asked about the full address.
  const check = async (name: string) => !(await isAvailable(name + labels.vpaHandler)) && status.false;
  return (
    <CheckedPart action={labels.checkAvailability} onAction={() => setChecked(entered.name)}>
      <TextField
        label={labels.enterVpa}
        required
        maxLength={30}
        placeholder={labels.vpaPlaceholder}
        validator="ALPHANUMERIC"
        check={check}
        help={
          checked && checked === entered.name ? withLabel(entered.name + labels.vpaHandler, status.true) : entered.name + labels.vpaHandler
        }
        {...field(entered, "name")}
      />
    </CheckedPart>
  );
});

/**
 * Looks in the full list, since it fetches no single address. Gives undefined if the id isn't
 * there.
 */
const fetchVpa = async ({ id }: Vpa) => (await fetchVpas()).find((vpa) => vpa.id === id);

/** Creates a virtual payment address (VPA), or links an existing one to another account. */
export default flow({
  heading: ({ vpa }) => (vpa ? labels.editHeader : labels.header),
  transactionName: (_: Vpa, { isNew }) => (isNew ? labels.header : labels.editHeader),
  banner: (_, { isNew }) => (isNew ? labels.reviewHeaderMsg : labels.reviewEditHeaderMsg),
  // The address passed in serves for its id; the account is taken from a new answer of the bank.
  read: ({ vpa }: { vpa?: Vpa }) => vpa && (async () => ({ vpa: await fetchVpa(vpa) })),
  initialValues: ({ vpa }: { vpa?: Vpa }): Entered => ({ name: "", account: null, vpa }),
  // When editing, the account now linked is preselected; for a new address it is the first one.
  fields: (entered) => (
    <FormSection>
      {entered.vpa ? <ReadOnly label={labels.vpa} value={entered.vpa.id} /> : <Name entered={entered} />}
      <AccountInput
        label={labels.accountNo}
        taskCode="PC_N_VPA"
        required
        currency={localCurrency()}
        preselected={entered.vpa?.accountId ?? "first"}
        {...field(entered, "account")}
      />
    </FormSection>
  ),
  // An existing id is sent unchanged, as it already has the handle. A new one is the name plus the
  // handle.
  request: ({ vpa, name, account }) => ({ id: vpa?.id ?? name + labels.vpaHandler, accountId: account!.id }),
  isNew: ({ vpa }) => !vpa,
  // Gives the address as the bank has it now, with the account linked so far. A new one has no
  // earlier state.
  before: async (vpa, _, isNew) => !isNew && fetchVpa(vpa),
  rows: ({ id, accountId }) => [
    { label: labels.vpa, value: id },
    { label: labels.accountNo, value: accountId },
  ],
  send: (vpa, { isNew }) => (isNew ? createVpa(vpa) : updateVpa(vpa)),
  confirmation: (_answer, _vpa, { isNew }) => ({ successMessage: isNew ? labels.createVpaSuccess : labels.editVpaSuccess }),
});
