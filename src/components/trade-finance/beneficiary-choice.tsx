/*
 * Lets the user enter a new beneficiary or pick a saved one, and hands the picked one's record to
 * the parent through onChoose. The list is read for the given use, and choosing an ID from it then
 * fetches that one beneficiary. The radio choice and the ID live in the component's own state, so
 * a new mount starts at NEW again.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { BeneficiaryUse, TradeBeneficiary } from "@/records/trade-finance";
import { nls } from "@/resources/nls/trade-finance-common";
import { fetchBeneficiaries, fetchBeneficiary, ifKnown } from "./model";

const { labels } = nls;

interface Props {
  label: string;
  use: BeneficiaryUse;
  /** Copies what the bank knows into the application. */
  onChoose: (beneficiary: TradeBeneficiary) => void;
}

/** Whether a beneficiary is typed in anew or taken from those that the company keeps. Its fields stand below. */
export const BeneficiaryChoice = observer(({ label, use, onChoose }: Props) => {
  const [given] = useState(() => observable({ from: "NEW", id: "" }));
  const known = useReading(() => fetchBeneficiaries(use));
  const choose = async (id: string) => {
    // An empty ID goes to ifKnown as it is, without a request. The ID is compared after the wait:
    // if A is chosen and then B, A's late answer finds B in given.id and is dropped.
    const beneficiary = await ifKnown(id && fetchBeneficiary(id));
    if (beneficiary && given.id === id) onChoose(beneficiary); // else another was chosen meanwhile
  };
  return (
    <>
      <RadioField
        label={label}
        options={[
          { value: "NEW", label: labels.new },
          { value: "EXISTING", label: labels.existing },
        ]}
        {...field(given, "from")}
      />
      {given.from === "EXISTING" && (
        <SelectField
          label={labels.existing}
          options={known.value?.map(({ id, nickName, name }) => ({ value: id, label: nickName || name }))}
          source={known}
          {...field(given, "id", choose)}
        />
      )}
    </>
  );
});
