/*
 * Adapts the shared flow for amending a term deposit by replacing its initial values, its fields
 * and its request. Choosing a deposit starts the reading `known`, which combines the deposit's
 * details with the instructions its product allows. The fields for the new instruction depend on
 * that answer, and `request` turns the entered instruction into the change and has it checked.
 */
import { reading } from "@/base-models/calls/reading";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { maturityInstructions, maturityRequest } from "@/components/term-deposits/maturity";
import { MaturityFields } from "@/components/term-deposits/maturity-fields";
import { PresentPayouts } from "@/components/term-deposits/present-payouts";
import { amendPolicyCheck } from "@/components/term-deposits/td-amend/model";
import amendment from "@/components/term-deposits/td-amend/td-amend.flow";
import { nls } from "@/components/term-deposits/td-amend/texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type DepositAmendment, fetchDeposit } from "@/records/deposits";
import { fetchInstructionRules } from "../configured-products";
import { inAnotherCurrency } from "../currency";

const texts = nls.amendTD;

/**
 * Changes the maturity instruction of a deposit. This bank only does so for deposits in its own currency and as their products allow, and
 * checks the change before the review.
 */
export default flow({
  ...amendment.rules,
  // `known` comes after the shared values, so it takes the place of a value with the same name
  // there.
  initialValues: (params: AccountParams) => ({
    ...amendment.rules.initialValues(params),
    known: reading(async (accountId: string) => {
      // Neither request needs the other's answer, so they run together. If one fails, the whole
      // reading fails.
      const [{ termDepositDetails }, rules] = await Promise.all([fetchDeposit(accountId), fetchInstructionRules()]);
      // `rules` takes a product's id and returns a function that tells whether an instruction's
      // code is allowed.
      return { ...termDepositDetails, allowed: rules(termDepositDetails.productDTO.productId) };
    }),
  }),
  // The currency is checked both before reading and before showing the section, so a deposit in
  // another currency starts no request and gets no fields. If the present instruction is `A` and
  // none of `I`, `P`, `S` and `T` is allowed, a message replaces the fields; with `P` allowed, for
  // example, they appear. Choosing the present instruction again is rejected, as it would change
  // nothing.
  fields: (entered) => (
    <>
      {!entered.maturity.rollOverType && <HideSubmit />}
      <FormSection>
        <DepositChoice
          taskCode="TD_N_ATD"
          preselected={entered.id}
          rule={inAnotherCurrency}
          {...field(entered, "deposit", (deposit) =>
            deposit && !inAnotherCurrency(deposit) ? entered.known.read(deposit.id.value) : entered.known.clear(),
          )}
        />
      </FormSection>
      {entered.deposit && <PresentPayouts {...entered.deposit} />}
      {entered.deposit && !inAnotherCurrency(entered.deposit) && (
        <FormSection heading={texts.maturityInstructionspage}>
          <Loaded needed reading={entered.known}>
            {({ rollOverType, module, currencyCode, allowed }) => (
              <>
                <Rows rows={[{ label: texts.existingMaturityInstruction, value: rollOverType, options: maturityInstructions(module) }]} />
                {rollOverType === "A" && !["I", "P", "S", "T"].some(allowed) ? (
                  <p role="status">
                    {texts.onlyClose}
                    <HideSubmit />
                  </p>
                ) : (
                  <MaturityFields
                    maturity={entered.maturity}
                    module={module}
                    currency={currencyCode}
                    allowed={allowed}
                    rule={(code) => code === rollOverType && texts.validateInstruction}
                    accountRule={inAnotherCurrency}
                  />
                )}
              </>
            )}
          </Loaded>
        </FormSection>
      )}
    </>
  ),
  async request({ deposit, maturity }): Promise<DepositAmendment> {
    // A deposit has to be chosen by now; taking null apart would throw.
    const { id, module, currencyCode } = deposit!;
    const change = { id, module, ...maturityRequest(maturity, currencyCode) };
    // Waits for the check, so if it fails, the error goes to the caller and no change is returned.
    await amendPolicyCheck(change);
    return change;
  },
});
