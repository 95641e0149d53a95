/*
 * Serves credit lines as a list and one by one. The list holds the main lines only, while the
 * single answer adds the drawings of that line and of all lines below it. Amounts used are worked
 * out from the drawings for each request, so nothing here has to be kept in step.
 */
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get } from "../server/resource";
import { type CreditLine, drawingsOf, linesBelow, linesOf, utilizedOf, worthIn } from "./data/credit-lines";

/** A credit line as lists return it. The address of the facility returns more. */
const listed = (line: CreditLine) => {
  const { partyId, partyName, mainLine, lineId, serialNumber, startDate, expiryDate, revolving, lineAmount } = line;
  const utilizedAmount = utilizedOf(line);
  // What is left never drops below zero: a line of 500,000 with 600,000 used shows 0.
  return {
    partyId,
    partyName,
    mainLine,
    lineId,
    serialNumber,
    startDate,
    expiryDate,
    revolving,
    lineAmount,
    utilizedAmount,
    outstandingAmount: { ...lineAmount, amount: Math.max(0, lineAmount.amount - utilizedAmount.amount) },
  };
};

/** Returns a credit line with the lines below it. */
const withParts = (line: CreditLine): CreditLine[] => [line, ...linesBelow(line).flatMap(withParts)];

export default [
  get("parties/lineLimit", ({ user, query }) => ({
    lineLimits: where(
      linesOf(user)
        .filter(({ parent }) => !parent)
        .map(listed),
      query,
      "partyId",
    ),
  })),
  get("parties/lineLimit/{lineId}", ({ user, query, lineId }) => {
    // The query has to name the party too, because a line ID alone doesn't tell companies apart.
    // Without it, nothing matches.
    const line =
      linesOf(user).find((one) => one.lineId === lineId && one.partyId.value === query.get("partyId")) ??
      refuse("PERN_LIN_0001", say`There is no credit line "${lineId}".`, 404);
    return {
      header: { ...listed(line), liabilityId: `LB${line.partyId.value}` },
      sublineList: withParts(line).flatMap((part) =>
        drawingsOf(part).map((drawing) => ({
          ...drawing,
          partyId: part.partyId,
          currencyCode: drawing.amountUtilized.currency,
          amountUtilizedCcy: worthIn(line.lineAmount.currency, drawing.amountUtilized),
        })),
      ),
    };
  }),
];
