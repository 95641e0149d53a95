/*
 * Renders a window that offers two ways to a bank: a search by name and place, and a second form
 * for a code. Both keep their state in the model that `bankSearch` creates. The search form fills
 * `criteria` and runs `vm.search`, whose outcome shows up as rows in `found` or as a message in
 * `refusal`. The code form has `verifyCode` store the bank in `byCode` before it may be submitted.
 * Either way ends in `choose`, which hands over the bank and then closes the window.
 */
import { Alert, Input } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { rowsFrom } from "@/base-models/calls/reading";
import type { Bank, BankPlace } from "@/records/banks";
import { nls } from "@/resources/nls/bank-lookup";
import { nls as generic } from "@/resources/nls/generic";
import { Modal } from "../display/modal";
import { Table } from "../display/table";
import { field } from "../fields/field";
import { SelectField } from "../fields/select-field";
import { TextField } from "../fields/text-field";
import { FormPage } from "../forms/form-page";
import styles from "./bank-look-up.module.css";
import { bankSearch } from "./bank-search";
import { bankNetworks, verifyCode } from "./banks";
import { isPlaceName } from "./place-name";
import { addressLines, countryName } from "./postal-address";
import { stateName } from "./state-name";

interface Props extends BankPlace {
  /**
   * Receives the chosen bank, before `onClose` is called. The caller is the one to store it.
   */
  onChoose: (bank: Bank) => void;
  /**
   * Called after a choice and when the window is dismissed. The window has no open state of its
   * own, so the caller must stop rendering it.
   */
  onClose: () => void;
}

/**
 * The names are keys of the search criteria; `as const` keeps them literal, so binding them to
 * `criteria` is type-checked. `wrong` is the error for a text that `isPlaceName` refuses.
 */
const texts = [
  { name: "bankName", label: nls.bankName, wrong: nls.invalidBankName },
  { name: "branchName", label: nls.branchName, wrong: nls.invalidBranchName },
  { name: "city", label: nls.city, wrong: nls.invalidcity },
  { name: "state", label: nls.state, wrong: nls.stateError },
] as const;

/** Returns a bank's city, state and country. Some lists contain them in its address, others next to it. */
const placeOf = ({ branchAddress, city, state, country }: Bank) => ({ city, state, country, ...branchAddress });

/** Finds a bank by its name and place, or by its code, in a window. */
export const BankLookUp = observer(({ onChoose, onClose, ...place }: Props) => {
  // Created on the first render only, so a network passed later wouldn't reach the model.
  // `BankCode` mounts the window anew each time it is opened.
  const [vm] = useState(() => bankSearch(place));
  // Reading these while rendering is what makes the observer follow them. `country` can be
  // missing, and then no country is asked for.
  const { criteria, country, found, refusal, byCode } = vm;
  const choose = (bank: Bank) => {
    onChoose(bank);
    onClose();
  };
  return (
    <Modal title={bankNetworks[place.network].search} size="xl" onClose={onClose}>
      <FormPage submit={generic.common.search} onCancel={null} onSubmit={vm.search}>
        <p>{nls.fillTwo}</p>
        <section className={styles.criteria}>
          {texts.map(({ name, label, wrong }) => (
            <TextField key={name} label={label} rule={(text) => !isPlaceName(text) && wrong} maxLength={70} {...field(criteria, name)} />
          ))}
          {country && <SelectField label={nls.country} {...country.field("country")} />}
        </section>
      </FormPage>
      <div className={styles.results}>
        {refusal && (
          <Input.Error size="md" role="alert">
            {refusal}
          </Input.Error>
        )}
        {found.value?.hasMore && <Alert>{nls.disclaimererror}</Alert>}
        {(found.value || found.busy || found.failed) && (
          <Table
            label={nls.lookupdatatable}
            rows={rowsFrom(found, ({ bankDetails = [] }) => bankDetails)}
            columns={[
              { key: "name", label: nls.bank },
              { key: "branchName", label: nls.branchName },
              {
                key: "address",
                label: nls.address,
                // City, state and country have columns of their own. They are blanked after
                // `placeOf` has merged them in, so the address column doesn't repeat them.
                value: (bank) => addressLines({ ...placeOf(bank), city: "", state: "", country: "" }),
              },
              { key: "code", label: nls.bankCode },
              { key: "city", label: nls.city, value: (bank) => placeOf(bank).city },
              { key: "state", label: nls.state, value: (bank) => stateName(placeOf(bank).state ?? "", placeOf(bank).country ?? "") },
              { key: "country", label: nls.country, value: (bank) => countryName(placeOf(bank).country ?? "") },
            ]}
            onOpen={choose}
          />
        )}
        <FormPage sendsNothing submit={nls.bankCodeSubmit} onCancel={null} onSubmit={() => choose(byCode.bank!)}>
          <TextField
            label={bankNetworks[place.network].label}
            required={nls.invalidCode}
            maxLength={20}
            autoCapitalize="characters"
            spellCheck={false}
            check={() => verifyCode(place, field(byCode, "code"), field(byCode, "bank"))}
            {...field(byCode, "code", () => {
              // Forgets the bank of the previous code with every edit. Submitting relies on
              // `byCode.bank` being set, so it must come from a check of the code that is in the
              // field now.
              byCode.bank = null;
            })}
          />
        </FormPage>
      </div>
    </Modal>
  );
});
