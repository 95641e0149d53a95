/*
 * Lets the user pick where a delivery goes and keeps the shared `delivery` record filled with a
 * matching address. The radio field sets the option, and one of three sub-forms then appears for
 * it. Branch and own-address choices go through `deliverTo`, which resets everything but the
 * option before it stores the new values, so details of an earlier choice can't linger. The
 * sub-forms read the same record again, both to show the address as text and to decide whether the
 * form is complete.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { branchOptions, fetchBranch, fetchBranches, fetchCities } from "@/records/branches";
import { nls } from "@/resources/nls/address";
import { useReading } from "../calls/use-reading";
import { optionsOf } from "../display/options";
import { ReadOnly } from "../display/read-only";
import { dependentOptions } from "../fields/dependent-options";
import { field } from "../fields/field";
import { RadioField } from "../fields/radio-field";
import { SelectField } from "../fields/select-field";
import { type AddressEntry, AddressInput } from "./address-input";
import { type Delivery, deliverTo, fetchOwnAddresses } from "./delivery";
import { addressLines } from "./postal-address";

interface Props {
  /** An observable record, made by `newDelivery`. */
  delivery: Delivery;
  /** The error if the bank doesn't have the chosen one of the customer's own addresses. */
  noAddress?: string;
}

/** Fields for where the bank sends something: to a branch, to one of the customer's own addresses or, with `other`, to any address. */
export const DeliveryLocation = observer(({ delivery, noAddress, other }: Props & { other?: boolean }) => {
  const { deliveryOption, address } = delivery;
  // `OTH` has to stay last: without `other`, the options are cut to the first two, which are `BRN`
  // and `ACC`.
  const places = { BRN: nls.address.branch, ACC: nls.address.address, OTH: nls.address.other };
  return (
    <>
      <RadioField
        label={nls.deliveryLocation}
        required
        options={optionsOf(places).slice(0, other ? 3 : 2)}
        {...field(delivery, "deliveryOption", () => deliverTo(delivery))}
      />
      {deliveryOption === "BRN" && <Branch delivery={delivery} />}
      {deliveryOption === "ACC" && <OwnAddress delivery={delivery} noAddress={noAddress} />}
      {deliveryOption === "OTH" && <AddressInput address={address as AddressEntry} />}
      {deliveryOption && deliveryOption !== "OTH" && address.line1 && (
        <ReadOnly label={places[deliveryOption]} value={[address.branchName, ...addressLines(address)]} />
      )}
    </>
  );
});

const Branch = observer(({ delivery }: Props) => {
  // The city and branch lists work on an observable of their own, filled once from the delivery
  // when the component mounts. Later changes to `delivery` don't flow back into it, which is why
  // the handlers below update both.
  const [choices] = useState(() =>
    dependentOptions(observable({ city: delivery.address.city, branchCode: delivery.branchCode }), {
      city: fetchCities,
      branchCode: async ({ city }) => branchOptions(await fetchBranches(city)),
    }),
  );
  const city = choices.field("city");
  const branch = choices.field("branchCode");

  const choose = async (branchCode: string) => {
    // Stores the code at once with a blank address, so the old branch's address is gone while the
    // new one is being read. The stored code is also the entry that `readForEntry` watches.
    deliverTo(delivery, { branchCode });
    if (!branchCode) return;
    await readForEntry(
      () => delivery.branchCode,
      fetchBranch,
      (found) => {
        // A branch without an address leaves the delivery's address blank, and `check` then
        // reports it.
        if (!found?.branchAddress) return;
        const { id, branchName, branchAddress } = found;
        // The code is passed again because `deliverTo` blanks every field that it isn't given,
        // apart from the option.
        deliverTo(delivery, { branchCode, address: { ...branchAddress.postalAddress, branch: id, branchName } });
      },
    );
  };
  /** Reads the branch's address if it isn't there yet. Without it, the form can't be sent. */
  const check = async (branchCode: string) => {
    // `line1` is read again after the wait, since `choose` may have filled it.
    if (!delivery.address.line1) await choose(branchCode);
    return !delivery.address.line1 && nls.messages.branch;
  };
  return (
    <>
      <SelectField
        {...city}
        label={nls.city}
        required={nls.messages.selectCity}
        onChange={(name) => {
          // Another city makes the chosen branch invalid. `choose` with an empty code only clears
          // the delivery and reads nothing.
          city.onChange(name);
          choose("");
        }}
      />
      <SelectField
        {...branch}
        label={nls.branch}
        required={nls.messages.selectBranch}
        storedLabel={() => delivery.address.branchName}
        check={check}
        onChange={(code) => {
          branch.onChange(code);
          choose(code);
        }}
      />
    </>
  );
});

const OwnAddress = observer(({ delivery, noAddress = nls.messages.emptyAddress }: Props) => {
  const own = useReading(fetchOwnAddresses);
  const choose = (addressType: string) => {
    // Needs a finished reading, which holds because the options come from the same one.
    const { types, addresses } = own.value!;
    const found = addresses.find(({ type }) => type === addressType);
    const addressTypeDescription = types.find(({ code }) => code === addressType)?.description;
    // If the customer has no address of this type, `address` is undefined and becomes blank, while
    // the type stays. That combination is what `missing` detects.
    deliverTo(delivery, { addressType, addressTypeDescription, address: found?.postalAddress });
  };
  const missing = !!delivery.addressType && !delivery.address.line1;
  /** A choice that was kept from before has an address, but no type. So the type is found by the address's lines. */
  const lines = addressLines(delivery.address).join();
  // Blank lines end the comparison early, so an empty delivery is never matched to an address.
  const kept = lines && own.value?.addresses.find(({ postalAddress }) => addressLines(postalAddress).join() === lines)?.type;
  const [first] = own.value?.addresses ?? [];
  // True only for an untouched delivery, so preselecting the first address can't overwrite one
  // kept from before.
  const isOpen = !delivery.addressType && !lines;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only once the addresses are there
  useEffect(() => {
    if (first && isOpen) choose(first.type);
  }, [first]);
  return (
    <SelectField
      name="addressType"
      label={nls.address.addressType}
      required={nls.messages.selectAddress}
      options={optionsFrom(own, (all) => all.types)}
      value={delivery.addressType || kept || ""}
      onChange={choose}
      rule={() => missing && noAddress}
      eager
    />
  );
});
