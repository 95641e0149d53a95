/*
 * Checks that a form opened for a record with a request already awaiting approval says so and
 * names that request. Each row sends a request straight to the bank as a maker and then opens the
 * matching form as the same user, with screen parameters where the form needs them to know its
 * record. The bank's answer supplies the reference number that the notice has to contain.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { send } from "@/test/bank";
import { open } from "@/test/open";

const pair = { currency1: "GBP", currency2: "INR", status: "A", refreshWindow: { active: false, minutes: 0, seconds: 0 } };
const off = {
  propertyId: "WORKING_WINDOW",
  propertyValue: "N",
  environmentId: "PROD",
  factoryShippedFlag: "Y",
  propertyComments: "Closed.",
};
const rule = { categoryId: "NetworkType", configRequestList: [off] };

test.each<[about: string, maker: string, call: string, body: object | undefined, form: string, params?: object]>([
  [
    "one of several records in a request",
    "adminmaker",
    "PUT forexDeals/configurations",
    { forexDealMaintenanceList: [pair] },
    "edit-forex-deal-settings",
  ],
  ["a parameter that can be ticked", "adminmaker", "PUT configurations/variable/NetworkType/properties", rule, "edit-network-rule"],
  [
    "a record for which another action was requested",
    "maker",
    "POST ext/v1/liquidityManagement/structure/LMS000102/execution",
    undefined,
    "view-structure",
    { structureId: "LMS000102" },
  ],
  [
    "a row that can be ticked",
    "maker",
    "PUT ext/v1/invoice/INV0000203/status?invoiceStatus=REJECTED&remarks=",
    {},
    "invoice-accept-reject",
  ],
  [
    "the record that the user has chosen in the form",
    "maker",
    "PUT accounts/deposit/D9031",
    { module: "CON", rollOverType: "I" },
    "td-amend",
    { id: { value: "D9031", displayValue: "" } },
  ],
])("a form says that a request for the same record already awaits approval: %s", async (_, maker, call, body, form, params) => {
  await send("maker", "PUT ext/v1/invoice/INV0000101/status?invoiceStatus=CANCELLED&remarks=", {}); // about another invoice
  const { status, body: sent } = await send(maker, call, body);
  // 202 means that the bank has accepted the request without carrying it out. With another status
  // there would be no pending request for the form to report.
  expect(status).toBe(202);
  await open(form, { as: maker, params });
  expect(await screen.findAllByText(new RegExp(`A request for this already awaits approval: ${sent.status.referenceNumber}`))).toHaveLength(
    1,
  );
  // This pattern leaves out the reference number, so it also counts notices about other requests.
  // In the invoice row, a second notice for INV0000101 would make the count 2.
  expect(screen.getAllByText(/A request for this already awaits/)).toHaveLength(1);
});
