import { autorun, observable, observableRef, runInAction, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { type Binding, field } from "@/framework/elements/api/fields/field";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { acceptStored, heldSince } from "@/framework/elements/api/fields/held";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { settleBank } from "@/framework/elements/api/places/banks";
import type { BeneficiaryUse, TradeAddress, TradeBeneficiary } from "@/records/trade-finance";
import { fetchTradeBeneficiaries, fetchTradeBeneficiary } from "@/records/trade-parties";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AddressFields } from "./address-fields";
import type { BankPlaces } from "./model";
import { plain } from "./swift";

const { labels } = common;

interface Stated {
  name: string | null | undefined;
  address: TradeAddress;
  /** The code of the beneficiary's bank. */
  code: string | null | undefined;
}

/**
 * Remembers whether a beneficiary was entered or chosen from the company's saved ones. It belongs to the application's view model, so that
 * it's kept while the user is at the review.
 */
export const takenFrom = (saved: Stated) =>
  observable(
    {
      from: "NEW",
      /** The ID of the chosen beneficiary. Null once the user has replaced it by typing in another one. No choice is required then. */
      id: "" as string | null,
      /**
       * The details that were filled in with the beneficiary, from the company's saved ones or from the record with which the form was
       * opened. Null if there are none.
       */
      filledIn: saved.name ? { ...saved, address: toJS(saved.address) } : null,
    },
    { filledIn: observableRef },
  );

interface Props {
  label: string;
  use: BeneficiaryUse;
  given: ReturnType<typeof takenFrom>;
  /** The fields for the name, the address and the bank's code. */
  name: Binding<string>;
  address: TradeAddress;
  bank: BankPlaces;
  /** The label of the name, and the message if it's invalid. */
  nameLabel?: string;
  invalidName?: string;
}

/** Fields for a beneficiary, who is either entered or chosen from the company's saved ones. */
export const BeneficiaryFields = observer((props: Props) => {
  const { label, use, given, name, address, bank } = props;
  const { nameLabel = details.labels.beneficiaryName, invalidName = errors.lcDetails.invalidBeneficiaryName } = props;
  const stated = (): Stated => ({ name: fieldValue(name), code: fieldValue(bank.code), address: toJS(address) });
  const [waiting] = useState(() => observable({ calls: 0 }));
  const beneficiaries = useReading(() => fetchTradeBeneficiaries(use));
  useReportLoading(waiting.calls > 0); // the form waits for the details that are still to be filled in
  const fillInBank = (before: Stated, code = "") => {
    if (fieldValue(bank.code) !== before.code) return;
    bank.bank.onChange(null);
    bank.code.onChange(code);
  };
  /**
   * Replaces the previous beneficiary's details, or clears them if there is no new one. Fields that the user has edited since then stay.
   */
  const fillIn = (before: Stated, chosen?: TradeBeneficiary) =>
    runInAction(() => {
      if (fieldValue(name) === before.name) name.onChange(chosen?.name ?? "");
      for (const part of ["line1", "line2", "line3", "country"] as const)
        if (address[part] === before.address[part]) address[part] = chosen?.address[part] ?? "";
      fillInBank(before, chosen?.swiftId ?? "");
      given.filledIn = chosen ? { name: chosen.name, code: chosen.swiftId ?? "", address: chosen.address } : null;
    });
  /** Clears the details of the chosen beneficiary, including those of the bank, whose field may be on another page. */
  const forget = () => {
    if (given.id && given.filledIn) fillIn(given.filledIn);
    given.id = "";
  };
  // If the user changes both the name and the address, they mean another beneficiary, so the previous one's bank is cleared, too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bindings are new objects each time, but always refer to the same fields
  useEffect(
    () =>
      autorun(() => {
        const before = given.filledIn;
        if (!before || fieldValue(name) === before.name || address.line1 === before.address.line1) return;
        const { code } = before;
        if (code && fieldValue(bank.code) === code) showMessages(null, [format(common.bankRemoved, { code, name: before.name })], "INFO");
        runInAction(() => {
          fillInBank(before);
          given.filledIn = null;
          given.id = null;
        });
      }),
    [],
  );
  /** Accepts the name and address of a saved beneficiary, even if they break the rules for new entries. */
  const hold = (kept: TradeBeneficiary) => {
    heldSince(name.record, name.name, kept.name);
    acceptStored(address, kept.address);
  };
  // A draft doesn't say whether its beneficiary was chosen from the saved ones, so it's recognised by its name.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once they are loaded
  useEffect(() => {
    const kept = beneficiaries.value?.find((one) => one.name === fieldValue(name));
    if (kept) hold(kept);
  }, [beneficiaries.value]);
  const take = (id: string) => {
    const before = stated();
    return readForEntry(
      () => [given.from, given.id],
      () => unlessFailed(() => fetchTradeBeneficiary(id)),
      async (chosen) => {
        if (!chosen) return;
        fillIn(before, chosen);
        hold(chosen);
        await unlessFailed(() => settleBank({ network: "SWIFT" }, bank.code, bank.bank));
        if (given.filledIn) given.filledIn.code = fieldValue(bank.code);
      },
    );
  };
  const choose = async (id: string | null) => {
    if (!id) return;
    waiting.calls++;
    await take(id).finally(() => waiting.calls--);
  };
  return (
    <>
      <RadioField
        label={label}
        options={[
          { value: "NEW", label: labels.new },
          { value: "EXISTING", label: labels.existing },
        ]}
        {...field(given, "from", forget)}
      />
      {given.from === "EXISTING" && (
        <SelectField
          label={labels.existingBeneficiary}
          required={given.id !== null}
          options={optionsFrom(beneficiaries, (all) => all.map(({ id, nickName, name }) => ({ value: id, label: nickName || name })))}
          {...field(given, "id", choose)}
        />
      )}
      <TextField label={nameLabel} required validator={plain(invalidName)} maxLength={35} {...name} />
      <AddressFields address={address} required />
    </>
  );
});
