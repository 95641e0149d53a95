import { observer } from "mobx-react-lite";
import { useLayoutEffect } from "react";
import { configuration } from "@/base-models/constants/constants";
import { newNominee } from "@/components/nominee/nominee";
import type { DepositForm } from "@/components/term-deposits/td-open/deposit-form";
import { nls } from "@/components/term-deposits/td-open/texts";
import { Component } from "@/framework/component";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";

/** Asks for a nominee for the deposit, unless several people hold the account. The initial choice is to name one. */
const Nomination = observer(({ opening }: { opening: DepositForm }) => {
  const name = (wanted: boolean) => {
    opening.nominee = wanted ? newNominee() : null;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only makes the initial choice, and never replaces the customer's
  useLayoutEffect(() => {
    if (opening.nominee === undefined) name(true);
  }, [opening]);
  if (opening.source?.holdingPattern === "JOINT") return null;
  return (
    <>
      <FormSection heading={nls.nomination.heading}>
        <YesNo label={nls.nomination.add} value={!!opening.nominee} onChange={name} />
      </FormSection>
      {opening.nominee && <Component name="nominee-details" family="nominee" rootModel={opening.nominee} />}
    </>
  );
});

/** Not shown to companies, as they have no heirs. */
export default childScreen((opening: DepositForm) => configuration.userSegment !== "CORP" && <Nomination opening={opening} />);
