import { accountsOf } from "./data/accounts";
import { day } from "./data/dates";
import { fileMappings } from "./data/files";
import { payeesOf } from "./data/payees";
import { paymentsOf } from "./data/payments";
import { type User, users } from "./data/users";
import { transactions } from "./server/approval";
import { documentOf } from "./server/document";
import { one } from "./server/records";
import { get } from "./server/resource";

const ofParty = (user: User) => users.filter(({ party }) => party.id.value === user.party.id.value);

const beneficiaries = (user: User) =>
  payeesOf(user).map(({ payeeName, payeeType, accountNumber, createdBy }) => ({ payeeName, payeeType, accountNumber, createdBy }));
const waiting = (user: User) =>
  transactions
    .filter(({ partyId, approvalDetails }) => partyId.value === user.party.id.value && approvalDetails.status === "PENDING_APPROVAL")
    .map(({ transactionId, taskDTO, createdBy, creationDate }) => ({ transactionId, transaction: taskDTO.name, createdBy, creationDate }));
const mappings = (user: User) => fileMappings.filter(({ userName }) => ofParty(user).some((other) => other.userName === userName));

/** What each report holds, by its code. */
const contents: Record<string, (user: User) => object[]> = {
  U1: waiting,
  U2: beneficiaries,
  U3: (user) => accountsOf(user).map(({ id, productDTO, currentBalance }) => ({ account: id, product: productDTO.name, currentBalance })),
  U4: (user) => paymentsOf(user).map(({ referenceNumber, valueDate, amount, status }) => ({ referenceNumber, valueDate, amount, status })),
  C2: waiting,
  C3: mappings,
  C4: beneficiaries,
  A1: () => users.map(({ userName, segment, lastLoginTime }) => ({ userName, segment, lastLoginTime })),
  A9: () => fileMappings,
};

/** The reports that were made for a user lately: the last is still on its way, the first failed. */
const reportsOf = ({ segment }: User) => {
  const kind = { RETAIL: "U", CORP: "U", CORPADMIN: "C", ADMIN: "A" }[segment];
  const codes = Object.keys(contents).filter((code) => code.startsWith(kind));
  return codes.map((description, index) => ({
    reportRequestId: `8800${kind.charCodeAt(0)}${index}`,
    description,
    executionDate: index ? day(-index) : undefined,
    status: index === 0 ? "PENDING" : index === codes.length - 1 && index > 2 ? "ERROR" : "PROCESSED",
  }));
};

export default [
  get("reports/reportProcessHistory?reportType={reportType}", ({ user, reportType, query }) => {
    const size = Number(query.get("pageSize")) || 10;
    const from = ((Number(query.get("pageNo")) || 1) - 1) * size;
    return {
      listResponseDTO: reportsOf(user)
        .filter(({ description }) => description.startsWith(reportType))
        .slice(from, from + size),
    };
  }),
  get("reports/reportProcessHistory/{reportRequestId}", ({ user, reportRequestId }) => {
    const { description } = one(reportsOf(user), reportRequestId, "reportRequestId");
    return documentOf({ rows: contents[description]!(user) }, "text/csv", "report");
  }),
];
