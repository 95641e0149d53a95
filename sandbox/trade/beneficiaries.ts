/*
 * Lets corporate users list, open, create, edit and delete the beneficiaries of their trade
 * contracts. All handlers work on the shared `beneficiaries` array, and edits change its records
 * in place. What a user can reach is decided by `beneficiariesFor`, except when they judge a
 * request about a beneficiary. Records pass through `asTold` on their way out.
 */
import type { BeneficiaryUse } from "@/records/trade-finance";
import type { User } from "../data/users";
import { judges } from "../server/approval";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { beneficiaries, beneficiariesFor, type KeptBeneficiary } from "./data/beneficiaries";

/**
 * Takes out the creator and the company, which are kept to decide who may see a record, and
 * returns the rest.
 */
const asTold = ({ userName, companyId, ...beneficiary }: KeptBeneficiary) => beneficiary;

const uses: BeneficiaryUse[] = ["LETTEROFCREDIT", "COLLECTIONS", "GUARANTEE"];

const takes = {
  "id?": "text",
  name: "text",
  "nickName?": "text",
  address: {
    line1: "text",
    "line2?": "text",
    "line3?": "text",
    "city?": "text",
    "state?": "text",
    country: "text",
    "zipCode?": "text",
  },
  "swiftId?": "text",
  visibility: oneOf("PRIVATE", "PUBLIC"),
  "transactionTypeMap?": listOf(oneOf(...uses)),
} as const;

const ownBeneficiary = (user: User, id: string) => findOrRefuse(beneficiariesFor(user), id);

const maintenance = { discriminator: "TRADE_FINANCE_MAINTENANCE" };

export default by(
  ["CORP"],
  [
    get("beneficiaries", ({ user }) => ({ beneficiaryDTOs: beneficiariesFor(user).map(asTold) })),
    get("beneficiaries/{id}", ({ user, id }) => {
      // A user who judges this beneficiary may find it among all of the company's, even if it's
      // private to a colleague. Other users only find what their own list holds.
      const ofCompany = beneficiaries.filter(({ companyId }) => companyId === user.party.id.value);
      return { beneficiaryDTO: asTold(judges(user, "id", id) ? findOrRefuse(ofCompany, id) : ownBeneficiary(user, id)) };
    }),
    task(
      "TF_N_CBN",
      "Create Beneficiary",
      post("beneficiaries", takes, ({ user, body }) => {
        const { nickName = "", swiftId = null, transactionTypeMap = [] } = body;
        const id = digits(4);
        // The fields after the spread win, so an `id` in the body is replaced by the new one, and
        // optional fields that were left out get a definite empty value.
        beneficiaries.push({
          ...body,
          id,
          nickName,
          swiftId,
          transactionTypeMap,
          userName: user.userName,
          companyId: user.party.id.value,
        });
        return { beneficiaryDTO: { id } };
      }),
      { ...maintenance, lists: ({ body }) => ({ creditAccountName: body.name }) },
    ),
    task(
      "TF_N_UBN",
      "Edit Beneficiary",
      put("beneficiaries/{beneficiaryId}", takes, ({ user, beneficiaryId, body }) => {
        const beneficiary = ownBeneficiary(user, beneficiaryId);
        // Otherwise, the user who changes it couldn't see it any more.
        if (body.visibility === "PRIVATE" && beneficiary.userName !== user.userName)
          refuse("PERN_TFB_0001", "Only the person who created this beneficiary can make it private.");
        const { nickName = "", swiftId = null, transactionTypeMap = [] } = body;
        // A nickname, SWIFT code or list of uses that isn't sent is cleared, not kept, and the
        // address is replaced as a whole. The creator and the company stay, as `takes` has no
        // fields for them.
        Object.assign(beneficiary, body, { id: beneficiaryId, nickName, swiftId, transactionTypeMap });
        return { beneficiaryDTO: { id: beneficiaryId } };
      }),
      maintenance,
    ),
    task(
      "TF_N_DBN",
      "Delete Beneficiary",
      remove("beneficiaries/{id}", ({ user, id }) => void discard(beneficiaries, ownBeneficiary(user, id).id)),
      { ...maintenance, lists: ({ user, id }) => ({ creditAccountName: ownBeneficiary(user as User, id).name }) },
    ),
  ],
);
