import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type Application, applicationNames, requestCard } from "../debit-card-apply/card-application";
import { nls } from "../debit-card-apply/texts";

const { virtual } = nls;

/** Requests a virtual card, which only exists as a number. */
export default flow({
  transactionName: virtual.header,
  initialValues: ({ id }: AccountParams) => ({ id, account: null as Account | null }),
  fields: (entered) => (
    <FormSection help={virtual.note}>
      <AccountInput label={nls.accNo} required preselected={entered.id} {...field(entered, "account")} />
    </FormSection>
  ),
  request: ({ account }): Application => ({ id: account!.id.value, cardType: "VIRTUAL", usageType: "DOM" }),
  reviewData: applicationNames,
  rows: (_, { account }) => [
    { label: nls.accNoVerify, value: account },
    { label: nls.cardType, value: cardTexts.debitCardType.VIRTUAL },
  ],
  send: requestCard,
  confirmation: ({ serviceId }) => filed(serviceId, virtual.confMsg),
});
