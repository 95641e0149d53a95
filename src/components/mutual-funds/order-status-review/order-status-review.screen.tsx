/*
 * Shows an order once more before it is deleted, and sends the deletion when the customer
 * confirms. Everything displayed comes with the parameters, which serve as the view model
 * unchanged, so nothing is read here.
 */
import { baseService } from "@/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as reports } from "../mutual-funds-reports.texts";
import type { OrderInstruction, OrderLine } from "../order-status/model";
import { nls as shared } from "../orders/order.texts";
import { timedBy, timingRows } from "../orders/timing";
import { nls } from "./texts";

/**
 * The two parts complement each other: `line` has the references needed for the deletion,
 * `instruction` the details of the purchase, redemption or switch.
 */
interface Params {
  line: OrderLine;
  instruction: OrderInstruction;
}

/**
 * The address uses other names than the order does, so both ids are mapped explicitly.
 */
const deleteOrder = ({ investmentAccount, instructionRefId }: OrderLine) =>
  baseService.remove(
    { url: "accounts/investmentAccounts/{investmentAccountId}/instructions/{instructionId}" },
    { investmentAccountId: investmentAccount, instructionId: instructionRefId },
  );

/**
 * One list of rows serves all three kinds of order. What a kind doesn't have becomes undefined,
 * such as the account to pay from for a redemption.
 */
function rowsOf({ line, instruction }: Params): (Row | false)[] {
  const { accountHoldingPurchaseDTO: purchase, accountHoldingRedeemDTO: redemption, switchResponseDTO } = instruction;
  // Exactly this order of fallbacks makes a switch the last case: without a purchase or a
  // redemption, `switchResponseDTO` must be there. Its switch-in side then provides the account,
  // units and timing.
  const order = purchase ?? redemption ?? switchResponseDTO!.switchInDetails;
  return [
    { label: reports.schemeName, value: line.schemeName, main: true },
    { label: reports.orderAmount, value: line.amount, main: true },
    { label: nls.switchIn, value: switchResponseDTO?.switchInDetails.scheme.schemeName },
    { label: reports.orderType, value: line.orderType },
    { label: reports.investmentAccount, value: order.investmentAccountNumber },
    { label: nls.units, value: "txnUnits" in order ? order.txnUnits : undefined },
    { label: shared.payFrom, value: purchase?.debitAccountId },
    { label: nls.order, value: line.referenceNumber },
    { label: reports.date, value: line.date },
    // The end date was only an estimate, and doesn't matter for an order that will be deleted.
    ...timingRows(timedBy(order), !!order.frequency).filter((row) => row && row.label !== shared.endDate),
  ];
}

/** The review of an order that is to be deleted. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  (params) => (
    <Review
      transactionName={nls.header}
      banner={nls.banner}
      rows={rowsOf(params)}
      onConfirm={() => deleteOrder(params.line)}
      onCancel={null}
      messages={nls.done}
      confirmation={{
        actions: [
          { label: nls.backToStatus, opens: "order-status" },
          { label: reports.backToOverview, enters: "mutual-funds" },
        ],
      }}
    />
  ),
);
