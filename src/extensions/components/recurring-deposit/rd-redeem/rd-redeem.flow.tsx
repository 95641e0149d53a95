import redemption from "@/components/recurring-deposit/rd-redeem/rd-redeem.flow";
import { nls } from "@/components/recurring-deposit/rd-redeem/texts";
import { type DepositDetails, fetchRecurringDeposit } from "@/components/term-deposits/model";
import type { Redemption } from "@/components/term-deposits/td-redeem/model";
import { flow } from "@/framework/elements/api/forms/flow";

const texts = nls.redemptionDetails;

interface Known extends Redemption {
  details?: DepositDetails;
}

/** An approver reads the deposit anew. */
const known = async (request: Redemption): Promise<Known> => ({
  ...request,
  details: (await fetchRecurringDeposit(request.accountId.value)).termDepositDetails,
});

/** The bank says what closing early costs, and shows the deposit in the review. */
export default flow({
  ...redemption.rules,
  banner: nls.popup,
  buttons: { review: nls.redeem },
  request: async (entered: Parameters<typeof redemption.rules.request>[0]) => known(await redemption.rules.request(entered)),
  kept: known,
  rows: ({ details, ...request }: Known) => [
    { heading: texts.depositDetails },
    { label: texts.depositType, value: details?.productDTO.name },
    { label: texts.currentBalance, value: details?.currentBalance },
    { label: texts.installmentAmount, value: details?.installmentDetails?.installmentAmount },
    { label: texts.interestRate, value: details && `${details.interestRate}%` },
    { label: texts.maturityAmount, value: details?.maturityAmount },
    { label: texts.depositDate, value: details?.openingDate },
    { label: texts.maturityDate, value: details?.maturityDate },
    { heading: texts.recurringDepositExtraDetails },
    { label: texts.noOfInstallments, value: details && `${details.installmentDetails?.noOfPaidInstallments}` },
    ...redemption.rules.rows(request),
  ],
  send: ({ details: _, ...request }: Known) => redemption.rules.send(request),
});
