/*
 * Supplies the gallery with examples of forms, a search page, account inputs, windows and buttons,
 * keyed first by element and then by state. The inputs bind through `field` to observable objects
 * at module level, so a value typed into one lasts as long as the page is loaded. What the form,
 * the search and the busy buttons wait for is answered within this module.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import type { Account, SourceKind } from "@/records/accounts";
import type { CardAccount } from "@/records/credit-cards";
import { AccountInput } from "../accounts/account-input";
import { PaymentSource } from "../accounts/payment-source";
import { CallButton } from "../calls/call-button";
import { Loaded } from "../calls/loaded";
import { ConfirmDialog, InfoDialog } from "../display/confirm-dialog";
import { FieldRow } from "../display/field-row";
import { Modal } from "../display/modal";
import { AmountInput } from "../fields/amount-input";
import { CheckedPart } from "../fields/checked-part";
import { DateField } from "../fields/date-field";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";
import type { Exhibits } from "../gallery/exhibits";
import { newDelivery } from "../places/delivery";
import { DeliveryLocation } from "../places/delivery-location";
import { flow } from "./flow";
import { FormSection } from "./form-section";
import { MoreFields } from "./more-fields";
import { SearchPage } from "./search-page";

/**
 * The casts widen the types: without them `account` would be inferred as null alone and couldn't
 * take an account.
 */
const entered = observable({
  account: null as Account | null,
  card: null as CardAccount | null,
  kind: "CASA" as SourceKind,
  amount: null as number | null,
  from: "",
  to: "",
});
/**
 * Kept apart from `search` because this object goes to `SearchPage` as its criteria, while
 * `hasMore` and `limit` only drive the fields under "More Search Options".
 */
const criteria = observable({ name: "" });
const search = observable({ hasMore: false, limit: "" });
/**
 * Yields exactly one row for any name: "Clerks" gives a group called Clerks, and an empty name
 * falls back to "Makers".
 */
const groups = reading(async ({ name }: { name: string }) => [{ id: "1", name: name || "Makers" }]);
const delivery = newDelivery();
/**
 * Resolves after 1000 ms and never rejects, so the buttons that use it show their busy state but
 * no failure.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1000));

/**
 * Each key is both the label of a button in `Windows` and the value of its state, so a new entry
 * here gets its button without further changes. Each function receives the callback that closes
 * its window.
 */
const windows = {
  Modal: (close: () => void) => (
    <Modal title="Terms" onClose={close}>
      What there is to read.
    </Modal>
  ),
  Question: (close: () => void) => (
    <ConfirmDialog final title="Delete" text="Delete this entry?" yes="Delete" onYes={() => {}} onClose={close} />
  ),
  Note: (close: () => void) => (
    <InfoDialog title="Please note" onClose={close}>
      The limit holds from tomorrow on.
    </InfoDialog>
  ),
};

function Windows() {
  // Holds the name of the open window, or null, so at most one is open at a time. Closing sets
  // null, which removes the window from the tree.
  const [open, setOpen] = useState<keyof typeof windows | null>(null);
  return (
    <>
      {(Object.keys(windows) as (keyof typeof windows)[]).map((name) => (
        <Button key={name} variant="default" mr="sm" onClick={() => setOpen(name)}>
          {name}
        </Button>
      ))}
      {open && windows[open](() => setOpen(null))}
    </>
  );
}

const { form } = flow({
  transactionName: "Name an account",
  initialValues: () => ({ name: "" }),
  fields: (account) => (
    <FormSection>
      <TextField label="Name" required {...field(account, "name")} />
    </FormSection>
  ),
  // Entering "Rent" gives the request { name: "Rent" } and one row, Name: Rent. `send` takes no
  // argument, so its answer doesn't depend on either.
  request: ({ name }) => ({ name }),
  rows: ({ name }) => [{ label: "Name", value: name }],
  send: async () => ({
    status: { result: "SUCCESSFUL" },
    getResponseStatus: () => 200,
    getResponseHeader: () => null,
  }),
});
/**
 * Made once when the module loads, not on each rendering, so `Form` gets the same view model again
 * after a remount. The empty dashboard passes only through its cast, and calling a method on it
 * would throw.
 */
const vm = form.create({ name: "gallery", params: {}, rootModel: {}, dashboard: {} as never });
/**
 * A component rather than a ready element, because `useDashboard` is a hook and has to run during
 * rendering, below the dashboard's provider.
 */
const Form = () => <form.Template vm={vm as never} dashboard={useDashboard()} />;

export default {
  flow: { "Its form": <Form /> },
  SearchPage: {
    "Before the search": (
      <SearchPage criteria={criteria} results={groups} label="Groups" columns={[{ key: "name", label: "Name" }]} onCreate={() => {}}>
        <TextField label="Name" {...field(criteria, "name")} />
        <MoreFields more="More Search Options" less="Less Search Options" {...field(search, "hasMore")}>
          <TextField label="Limit" {...field(search, "limit")} />
        </MoreFields>
      </SearchPage>
    ),
  },
  "Accounts to choose from": {
    AccountInput: <AccountInput required {...field(entered, "account")} />,
    PaymentSource: <PaymentSource kinds={["CASA", "CREDITCARD"]} kind={field(entered, "kind")} {...field(entered, "card")} />,
  },
  DeliveryLocation: { Empty: <DeliveryLocation delivery={delivery} /> },
  "Parts of a form": {
    Together: (
      <FieldRow>
        <DateField label="From" {...field(entered, "from")} />
        <DateField label="To" {...field(entered, "to")} />
      </FieldRow>
    ),
    CheckedPart: (
      <CheckedPart action="Calculate" onAction={wait}>
        <AmountInput label="Amount" required currency="INR" {...field(entered, "amount")} />
      </CheckedPart>
    ),
  },
  Windows: { "To open": <Windows /> },
  Calls: {
    CallButton: <CallButton onClick={wait}>Busy for a second</CallButton>,
    "Loaded, on its way": <Loaded reading={{ value: undefined, failed: false, retry() {} }}>{() => null}</Loaded>,
    "Loaded, failed": <Loaded reading={{ value: undefined, failed: true, retry() {} }}>{() => null}</Loaded>,
  },
} satisfies Exhibits;
