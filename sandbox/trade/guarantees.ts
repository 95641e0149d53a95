/*
 * Serves bank guarantees to corporate users: the products and types on offer, the applications for
 * them, and the guarantees already issued. `takes` gives the shape of an application and `checked`
 * holds the bank's rules; both are handed to `applicationResources`. Issued guarantees are read
 * through `ownOf` and `guaranteeOf`, which take the user, and `contractResources` adds the charges
 * and the documents under the same path.
 */
import type { Guarantee, IssuedGuarantee } from "@/records/trade-finance";
import { accountOf } from "../data/accounts";
import type { User } from "../data/users";
import { checkSwiftCode } from "../places/financial-institutions";
import { today } from "../server/clock";
import { findOrRefuse, pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get } from "../server/resource";
import { listOf } from "../server/shape";
import { applicationResources } from "./data/application-resources";
import { contractResources, termsOf } from "./data/contract-resources";
import { between, guaranteeOf, isExpired, nameOf, ownOf } from "./data/contract-rules";
import { guaranteeAmendments, guarantees } from "./data/contracts";
import { guaranteeProducts, guaranteeTypes } from "./data/products";
import { addressShape, moneyShape } from "./letters-of-credit";

/**
 * Every key at the top level is optional, so a form can arrive half filled. The `needed` list
 * below names the members that an application must have. Within `bankGuaranteeContract`, each row
 * must have both of its members.
 */
const takes = {
  "guaranteeType?": "text",
  "beneName?": "text",
  "beneAddress?": addressShape,
  "contractAmount?": moneyShape,
  "effectiveDate?": "date",
  "validityType?": "text",
  "expiryDate?": "date",
  "closureDate?": "date",
  "expiryPlace?": "text",
  "expiryCondition?": "text",
  "applicantContractRefNo?": "text",
  "beneContractRefNo?": "text",
  "advisingBankCode?": "text",
  "chargingAccountId?": "id",
  "bankGuaranteeContract?": listOf({ contractId: "text", description: "text" }),
} as const;

/** Refuses a guarantee that the bank doesn't accept. */
function checked(user: User, form: Guarantee): Guarantee {
  // A missing list of conditions becomes an empty one, so it gets the same refusal as a list with
  // nothing selected.
  const { bankGuaranteeContract = [], validityType, effectiveDate, expiryDate, closureDate } = form;
  const product = findOrRefuse(guaranteeProducts, form.productId);
  if (!guaranteeTypes[form.guaranteeType]) refuse("PERN_TFG_0003", "There is no guarantee of this type.");
  if (!bankGuaranteeContract.length) refuse("PERN_TFG_0005", "Select at least one guarantee advice to proceed");
  // The `contractId` of a row is matched with the `condition` of the product's contracts. If the
  // product has no contracts, every row counts as unknown. Only the first unknown one is named in
  // the refusal.
  const unknown = bankGuaranteeContract.find(({ contractId }) => !product.contracts?.some(({ condition }) => condition === contractId));
  if (unknown) refuse("PERN_TFG_0004", say`The condition ${unknown.contractId} is no longer offered for this guarantee.`);
  // A missing `validityType` counts as limited too, so an expiry date is then required.
  const isLimited = validityType !== "UNLIMITED";
  // Only the first ten characters, the day, are compared, because text in the form 2999-01-31
  // sorts in date order. A guarantee that expires today is refused.
  if (isLimited && (!expiryDate || expiryDate.slice(0, 10) <= today())) refuse("PERN_TFG_0006", "The guarantee must expire after today.");
  // `expiryDate!` relies on the line above, which has already refused a limited guarantee without
  // an expiry date. Equal dates pass.
  if (isLimited && expiryDate! < effectiveDate) refuse("PERN_TFG_0006", "The guarantee can't expire before it takes effect.");
  // This also holds for unlimited guarantees if both dates are given. Closing on the expiry date
  // itself is accepted.
  if (closureDate && expiryDate && closureDate < expiryDate) refuse("PERN_TFG_0007", "The guarantee can't be closed before it expires.");
  // The account that is found isn't used here, so the call serves only as a check on the chosen
  // account.
  if (form.chargingAccountId) accountOf(user, form.chargingAccountId.value!);
  return form;
}

/**
 * The list filters these rows and not the records, so a query can match values worked out here,
 * such as `applicantName` and `expiryStatus`. The amount is given under two names.
 */
const listed = (guarantee: IssuedGuarantee) => ({
  bgId: guarantee.bgId,
  applicantName: nameOf(guarantee.partyId.value!),
  beneName: guarantee.beneName,
  guaranteeType: guarantee.guaranteeType,
  contractAmount: guarantee.contractAmount,
  amount: guarantee.contractAmount,
  issueDate: guarantee.issueDate,
  expiryDate: guarantee.expiryDate,
  contractStatus: guarantee.contractStatus,
  expiryStatus: isExpired(guarantee) ? "expired" : "notexpired",
});

export default by(
  ["CORP"],
  [
    get("products/bankguarantees", () => ({ bgProductDTOList: guaranteeProducts.map(({ id, name }) => ({ id, name })) })),
    get("products/bankguarantees/{productId}", ({ productId }) => ({ bgProductDTO: findOrRefuse(guaranteeProducts, productId) })),
    get("bankguarantees/types", () => ({
      bankGuaranteeTypeDTO: Object.entries(guaranteeTypes).map(([code, description]) => ({ code, description })),
    })),
    applicationResources<Guarantee>("bankguarantees", {
      type: "BANK_GUARANTEE",
      many: "bankGuaranteeDTOs",
      one: "bankGuarantee",
      key: "bgId",
      takes,
      needed: ["guaranteeType", "beneName", "contractAmount", "effectiveDate"],
      // The code can be undefined, because `takes` makes it optional, so `checkSwiftCode` has to
      // cope with that.
      savable: ({ advisingBankCode }) => checkSwiftCode(advisingBankCode),
      checked,
      // `find` leaves the product name undefined if the product isn't in the list, where
      // `findOrRefuse` would fail the whole list because of one row. The applicant's name is
      // likewise left out when the form has no party.
      listed: ({ form }) => ({
        ...pick(form, "beneName", "partyId", "visibility"),
        productName: guaranteeProducts.find(({ id }) => id === form.productId)?.name,
        applicantName: form.partyId?.value && nameOf(form.partyId.value),
      }),
      task: ["TF_N_CBG", "Initiate Outward Guarantee"],
    }),
    get("bankguarantees", ({ user, query }) => ({
      bankGuaranteeDTOs: where(
        ownOf(user, guarantees).map(listed),
        query,
        "bgId~",
        "applicantName~",
        "beneName~",
        "contractStatus",
        "expiryStatus",
        between,
      ),
    })),
    get("bankguarantees/{bgId}", ({ user, bgId }) => ({ bankGuarantee: termsOf(guaranteeOf(user, bgId)) })),
    get("bankguarantees/{bgId}/amendments", ({ user, bgId }) => {
      // The guarantee is looked up for this user before its amendments are read, and they are
      // matched with the id of the record that was found. One without amendments gives an empty
      // list.
      const { bgId: id } = guaranteeOf(user, bgId);
      return { bankGuaranteeAmendmentDTOs: guaranteeAmendments.filter((amendment) => amendment.bgId === id) };
    }),
    contractResources<IssuedGuarantee>("bankguarantees", {
      find: guaranteeOf,
      charges: "bankGuaranteeChargesDTOs",
      documents: {
        task: ["TF_N_UBG", "Attach Document to Guarantee"],
        // Repeats the amount under both names, as `listed` does.
        summary: ({ partyId, beneName, contractAmount }) => ({
          applicantName: nameOf(partyId.value!),
          beneName,
          contractAmount,
          amount: contractAmount,
        }),
        answer: ({ bgId }) => ({ bankGuarantee: { bgId } }),
        // True for every status except AUTHORIZED, including a missing one.
        refusedFor: ({ authStatus }) => authStatus !== "AUTHORIZED",
      },
    }),
  ],
);
