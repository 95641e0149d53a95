/*
 * Answers requests for issued letters of credit: a filterable list, one letter's terms, and its
 * amendments, bills and guarantees. Each handler for a single letter starts with `letterOf`, which
 * gets the user as well as the number, and then selects related records by the id of the letter it
 * returned. `contractResources` adds the resources for charges and documents, using the same
 * lookup.
 */
import type { IssuedLetterOfCredit } from "@/records/trade-finance";
import { findOrRefuse, where } from "../server/records";
import { by, get } from "../server/resource";
import { contractResources, termsOf } from "./data/contract-resources";
import {
  between,
  billsUnder,
  drawingOf,
  drawingsUnder,
  drawnUnder,
  isExpired,
  letterOf,
  nameOf,
  outstandingOf,
  ownOf,
} from "./data/contract-rules";
import { amendments, guarantees, letters } from "./data/contracts";
import "./data/settlements";

/** The applicant and the beneficiary of a letter of credit. */
function sidesOf({ lcType, partyId, counterPartyName }: IssuedLetterOfCredit) {
  const [applicantName, beneName] = [nameOf(partyId.value), counterPartyName];
  // The customer is the applicant of an import letter. For other types the names swap, so the
  // customer becomes the beneficiary.
  return lcType === "Import" ? { applicantName, beneName } : { applicantName: beneName, beneName: applicantName };
}

const listed = (letter: IssuedLetterOfCredit) => ({
  id: letter.id,
  lcType: letter.lcType,
  ...sidesOf(letter),
  amount: letter.amount,
  outstandingAmount: outstandingOf(letter),
  totalAvailment: drawnUnder(letter),
  availments: drawingsUnder(letter.id).map(({ id, receivedDate, amount, contractStatus }) => ({
    availmentId: id,
    availmentDate: receivedDate,
    description: contractStatus === "CLOSED" ? "Bill, paid" : "Bill",
    availmentAmount: amount,
  })),
  issueDate: letter.issueDate,
  expiryDate: letter.expiryDate,
  contractStatus: letter.contractStatus,
  drawingStatus: drawingOf(letter),
  expiryStatus: isExpired(letter) ? "expired" : "notexpired",
});

/** Letters of credit that aren't authorised yet are only listed while they are on hold. */
const isListed = ({ authStatus, contractStatus }: IssuedLetterOfCredit) => authStatus === "AUTHORIZED" || contractStatus === "HOLD";

/**
 * The order in the list matters: `isListed` needs `authStatus`, which `listed` drops, while the
 * filters need names and statuses that exist only after `listed` has derived them.
 */
export default by(
  ["CORP"],
  [
    get("letterofcredits", ({ user, query }) => ({
      letterOfCreditDTOs: where(
        ownOf(user, letters).filter(isListed).map(listed),
        query,
        "lcType",
        {
          // Matches any part of the number in either case: "ilc0004" finds 1003ILC00042.
          lcNumber: ({ id }, part) => id.toLowerCase().includes(part.toLowerCase()),
          lcStatus: ({ contractStatus }, code) => contractStatus === code,
        },
        "applicantName~",
        "beneName~",
        "drawingStatus",
        "expiryStatus",
        between,
      ),
    })),
    get("letterofcredits/{lcId}", ({ user, lcId }) => ({ letterOfCredit: termsOf(letterOf(user, lcId)) })),
    get("letterofcredits/{lcId}/amendments", ({ user, lcId }) => {
      const { id } = letterOf(user, lcId);
      return { letterOfCreditAmendments: amendments.filter((amendment) => amendment.lcId === id) };
    }),
    get("letterofcredits/{lcId}/amendments/{amendmentId}", ({ user, lcId, amendmentId }) => {
      // Amendments are numbered from 1 within each letter, so the same `amendmentId` can occur
      // under several. Narrowing to one letter first keeps the search from returning another
      // letter's amendment.
      const { id } = letterOf(user, lcId);
      return {
        letterOfCreditAmendment: findOrRefuse(
          amendments.filter((amendment) => amendment.lcId === id),
          amendmentId,
        ),
      };
    }),
    get("letterofcredits/{lcId}/bills", ({ user, lcId }) => ({ billDTOs: billsUnder(letterOf(user, lcId).id).map(termsOf) })),
    get("letterofcredits/{lcId}/guarantees", ({ user, lcId }) => {
      const { id } = letterOf(user, lcId);
      return { bankGuaranteeDTOs: guarantees.filter(({ lcRefNo }) => lcRefNo === id).map(termsOf) };
    }),
    contractResources<IssuedLetterOfCredit>("letterofcredits", {
      find: letterOf,
      charges: "letterOfCreditChargesDTOs",
      documents: {
        task: ["TF_N_ULC", "Attach Document to Letter of Credit"],
        summary: (letter) => ({ amount: letter.amount, ...sidesOf(letter) }),
        answer: ({ id }) => ({ letterOfCredit: { id } }),
        // Holds for import letters that aren't authorised. Letters of other types don't match,
        // whatever their `authStatus`.
        refusedFor: ({ lcType, authStatus }) => lcType === "Import" && authStatus !== "AUTHORIZED",
      },
    }),
  ],
);
