import { useDebouncedValue } from "@mantine/hooks";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { formatNumber } from "@/base-models/formatters";
import { FailedCall } from "@/base-models/request";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { nls as generic } from "@/resources/nls/origination-generic";
import { depositLimits } from "../chosen-offer";
import { fetchFrequencies, simulate } from "./deposits";
import type { AskingFunding, Funding } from "./funding";
import { nls } from "./texts";

/** Other terms yield something else, and may be paid out otherwise. */
export const changeTerms = ({ deposit }: Funding): void =>
  void Object.assign(deposit, { frequency: "", simulationId: "", interestRate: null });

export const percentOf = (rate: number): string => formatNumber(rate / 100, "percent", 2);

/** Asks for a reckoning once at a time: whoever leaves the field waits for the one that his choice has begun. Keeps what the bank says against it. */
function useReckoning(call: () => Promise<void>) {
  const running = useRef<Promise<void>>(null);
  const [refusal, setRefusal] = useState("");
  const begin = () => {
    setRefusal("");
    const begun = call()
      .catch((error) => {
        const isRefused = error instanceof FailedCall && error.status < 500; // else it may go well the next time
        if (isRefused) setRefusal(error.serverMessage.detail ?? "");
        throw error;
      })
      .finally(() => {
        if (running.current === begun) running.current = null;
      });
    running.current = begun;
    return begun;
  };
  return { refusal, reckon: (anew = false) => (!anew && running.current) || begin() };
}

/** A deposit's term and how its interest is paid out, with what the bank reckons of it. */
export const DepositFields = observer(({ funding, about }: { funding: Funding; about: AskingFunding }) => {
  const { initialAmount, deposit } = funding;
  const [offered] = useState(() => reading(fetchFrequencies));
  const { reckon, refusal } = useReckoning(() => simulate(funding, about, offered.value?.interestCompoundingFrequency));
  const complete = !!initialAmount.amount && !!tenureText(deposit.tenure);
  const [wanted] = useDebouncedValue(complete ? JSON.stringify([initialAmount.amount, deposit.tenure]) : "", 300);
  useEffect(() => {
    if (wanted) offered.read(about.submissionId, ...(JSON.parse(wanted) as [number, Funding["deposit"]["tenure"]]));
  }, [wanted, offered, about]);
  return (
    <>
      <TenureField
        label={generic.common.tenure}
        {...depositLimits(about.application).term}
        required
        {...field(deposit, "tenure", () => changeTerms(funding))}
      />
      {complete && (
        <SelectField
          label={nls.frequency}
          options={optionsFrom(offered, (all) => all.frequencies)}
          required
          eager
          rule={() => refusal}
          // Without the bank's reckoning there is nothing to go on with.
          check={async () => {
            if (!deposit.simulationId) await reckon();
            return false;
          }}
          {...field(deposit, "frequency", () => void reckon(true).catch(() => {}))} // what has failed is checked again
        />
      )}
      {deposit.interestRate != null && <ReadOnly label={nls.interestRate} value={percentOf(deposit.interestRate)} />}
    </>
  );
});
