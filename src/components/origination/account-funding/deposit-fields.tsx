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
import { nls as origination } from "@/resources/nls/origination-generic";
import { depositLimits } from "../chosen-offer";
import { fetchFrequencies, simulate } from "./deposits";
import type { AskingFunding, Funding } from "./funding";
import { nls } from "./texts";

/** Clears the payout frequency and the interest rate, which depend on the deposit's other terms. */
export const changeTerms = ({ deposit }: Funding): void =>
  void Object.assign(deposit, { frequency: "", simulationId: "", interestRate: null });

export const percentOf = (rate: number): string => formatNumber(rate / 100, "percent", 2);

/**
 * Runs a calculation at the bank, and keeps the reason if the bank refuses. `reckon` waits for a calculation that is already running,
 * unless it's called with `true`.
 */
function useReckoning(call: () => Promise<void>) {
  const running = useRef<Promise<void>>(null);
  const [refusal, setRefusal] = useState("");
  const begin = () => {
    setRefusal("");
    const begun = call()
      .catch((error) => {
        const isRefused = error instanceof FailedCall && error.status < 500; // a server error may be gone at the next try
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

/** Fields for a deposit's term and interest payout, with the interest rate that the bank calculates. */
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
        label={origination.common.tenure}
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
          // The form can't be sent without the bank's calculation.
          check={async () => {
            if (!deposit.simulationId) await reckon();
            return false;
          }}
          {...field(deposit, "frequency", () => void reckon(true).catch(() => {}))} // after a failure, `check` calculates again
        />
      )}
      {deposit.interestRate != null && <ReadOnly label={nls.interestRate} value={percentOf(deposit.interestRate)} />}
    </>
  );
});
