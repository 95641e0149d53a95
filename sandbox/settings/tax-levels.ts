/*
 * Lets administrators list, create, change and delete the approval level of a company's tax
 * payments. All requests work on the shared `taxLevels`, where the customer's ID identifies a
 * level, whether a request calls it `customerId`, `custId` or `partyId`. Each change belongs to a
 * task of its own.
 */
import { parties } from "../data/parties";
import { merchantPaymentTask, taxLevels } from "../data/tax-levels";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { oneOf } from "../server/shape";

/**
 * Creating, updating and deleting share this shape, so `tax_flag` is limited to "S" and "M" in one
 * place.
 */
const takes = { gbmtaxPaymentConfigDTO: { customerId: "text", "txnId?": "text", tax_flag: oneOf("S", "M") } } as const;
const resource = "cz/v1/gbmtaxpaymentconfig";

/** The number of approvers that a company's tax payments need. The bank's staff set it. */
export default by(
  ["ADMIN"],
  [
    get(`${resource}/list`, ({ query }) => ({
      gbmtaxPaymentConfigDTOs: where(taxLevels, query, { partyId: ({ customerId }, wanted) => customerId === wanted }),
    })),
    task("TX_M_CTL", "Create Maker Checker for Tax Payments", [
      post(resource, takes, ({ body: { gbmtaxPaymentConfigDTO: level } }) => {
        if (!Object.values(parties).some(({ id }) => id.value === level.customerId)) refuse("PERN_TAX_0001", "There is no such customer.");
        // A customer has at most one level. Updating and deleting rely on this, because they look
        // for it by the customer's ID alone.
        if (taxLevels.some(({ customerId }) => customerId === level.customerId))
          refuse("PERN_TAX_0002", "This customer's level is already set.");
        // `txnId` comes after the spread, so it replaces whatever the request sent.
        taxLevels.push({ ...level, txnId: merchantPaymentTask });
      }),
    ]),
    task("TX_M_UTL", "Update Maker Checker for Tax Payments", [
      put(`${resource}/{custId}`, takes, ({ custId, body: { gbmtaxPaymentConfigDTO: level } }) => {
        // The path decides whose level changes. Only the flag is taken from the body, so a
        // different customer or `txnId` there has no effect.
        findOrRefuse(taxLevels, custId, "customerId").tax_flag = level.tax_flag;
      }),
    ]),
    task(
      "TX_M_DTL",
      "Delete Maker Checker for Tax Payments",
      [remove(`${resource}?partyId={partyId}`, takes, ({ partyId }) => discard(taxLevels, partyId, "customerId"))],
      { single: `${resource}/{partyId}` },
    ),
  ],
);
