import { useDebouncedValue } from "@mantine/hooks";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { formatNumber } from "@/framework/base-models/formatters";
import { reading } from "@/framework/elements/api/calls/reading";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { nls as generic } from "@/resources/nls/origination-generic";
import { fetchFrequencies, simulate } from "./deposits";
import type { Asking, Funding } from "./funding";
import { nls } from "./texts";

/** Other terms yield something else, and may be paid out otherwise. */
export const changeTerms = ({ deposit }: Funding): void =>
  void Object.assign(deposit, { frequency: "", simulationId: "", interestRate: null });

export const percentOf = (rate: number): string => formatNumber(rate / 100, "percent", 2);

/** A deposit's term and how its interest is paid out, with what the bank reckons of it. */
export const DepositFields = observer(({ funding, about }: { funding: Funding; about: Asking }) => {
  const { initialAmount, deposit } = funding;
  const [offered] = useState(() => reading(fetchFrequencies));
  const [reckoned] = useState(() => reading(() => simulate(funding, about, offered.value?.interestCompoundingFrequency)));
  const complete = !!initialAmount.amount && !!tenureText(deposit.tenure);
  const [wanted] = useDebouncedValue(complete ? JSON.stringify([initialAmount.amount, deposit.tenure]) : "", 300);
  useEffect(() => {
    if (wanted) offered.read(about.submissionId, ...(JSON.parse(wanted) as [number, Funding["deposit"]["tenure"]]));
  }, [wanted, offered, about]);
  return (
    <>
      <TenureField label={generic.common.tenure} required {...field(deposit, "tenure", () => changeTerms(funding))} />
      {complete && (
        <SelectField
          label={nls.frequency}
          options={offered.value?.frequencies}
          source={offered}
          required
          // Without the bank's reckoning there is nothing to go on with.
          check={async () => {
            if (!deposit.simulationId) await simulate(funding, about, offered.value?.interestCompoundingFrequency);
            return false;
          }}
          {...field(deposit, "frequency", () => reckoned.read())}
        />
      )}
      {deposit.interestRate !== null && <ReadOnly label={nls.interestRate} value={percentOf(deposit.interestRate)} />}
    </>
  );
});
