/*
 * Builds the columns of the approval lists and finds the values they show. Requests differ in
 * shape by kind, so stored searches a request by member name, and subjectOf tries a series of
 * members to say what the request is about. The column objects are shared between the sets in
 * columns, some as copies with another label. withNamesakes later replaces the initiator column
 * once the rows are known.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { makerWithId } from "@/base-models/maker-with-id";
import { isObject } from "@/base-models/members";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Column } from "@/framework/elements/api/display/columns";
import type { Value } from "@/framework/elements/api/display/value";
import { nameOfBrand } from "@/records/brands";
import { nameOfTemplate } from "@/records/dashboards";
import { nameOfMailer } from "@/records/mailers";
import { ownName } from "@/records/names";
import { nameOfUserType } from "@/records/roles";
import { nameOfMapped, nameOfSegment } from "@/records/segments";
import type { Transaction } from "@/records/transactions";
import { nls as pending } from "@/resources/nls/corporate-pending-approvals";
import { nls as recentPayments } from "@/resources/nls/recent-payments";
import { nls } from "./bulk-record-admin.texts";
import { nls as files } from "./file-approval.texts";
import { nls as details } from "./transaction-detail/texts";
import { TransactionStatus } from "./transaction-status";

type TransactionColumn = Column<Transaction>;

const { labels } = nls.bulkRecordAdmin;
const { labels: more } = pending.pendingApprovalsDetails;

/** Finds a non-empty member of a request by its name, at the top or in a record inside it. */
function findMember(request: Record<string, unknown>, name: string): Value {
  // Zero, false and an empty string count as missing, so the search goes on in the inner records.
  if (request[name]) return request[name] as Value;
  // Goes depth first in the order of the members: the first inner record is searched to its end
  // before the second.
  for (const inner of Object.values(request).filter(isObject)) {
    const found = findMember(inner, name);
    if (found) return found;
  }
}

/**
 * The order of the names is their priority, and each name is sought at all depths before the next
 * one counts. For stored("accountName", "payeeName"), an accountName deep inside wins over a
 * payeeName at the top. Members of the transaction's own "more" replace those of the same name in
 * the snapshot. The result is undefined if nothing is found.
 */
export const stored =
  (...names: string[]) =>
  ({ transactionSnapshot, more }: Transaction): Value =>
    names.map((name) => findMember({ ...transactionSnapshot, ...more }, name)).find(Boolean);

/**
 * Shows the value date, although the key is creationDate. The maintenance list has its own column
 * with that key, labelled as the creation date.
 */
const date: TransactionColumn = { key: "creationDate", label: labels.valueDate, value: ({ valueDate }) => valueDate };
export const type: TransactionColumn = { key: "type", label: labels.type, value: ({ taskDTO }) => taskDTO.name };
const from: TransactionColumn = { key: "accountId", label: more.fromAccount, value: ({ accountId }) => accountId };
const amount: TransactionColumn = { key: "amount", label: more.amount, value: (transaction) => transaction.amount };
const reference: TransactionColumn = { key: "transactionId", label: labels.referenceNo };
const makerOf = ({ createdByDetails: { firstName, lastName } }: Transaction) =>
  format(recentPayments.labels.createdBy, { FName: firstName, LName: lastName });
/**
 * withNamesakes recognises this column by identity. Column sets must therefore contain this very
 * object; a copy with another label would never get the user IDs.
 */
export const initiator: TransactionColumn = { key: "createdBy", label: labels.initiatedBy, value: makerOf };

/** Adds the user ID to the names of makers who share their name with another maker in the list. */
export function withNamesakes(columns: readonly TransactionColumn[], rows: readonly Transaction[] = []): TransactionColumn[] {
  // A maker whose name has changed is counted once for each name.
  const names = [...new Map(rows.map((row) => [`${row.createdBy} ${makerOf(row)}`, makerOf(row)])).values()];
  // The map above keeps one entry for each pair of user ID and name. If u1 has two rows and u2 has
  // one, all under the same name, that name occurs twice in the list and all three rows show the
  // ID. With rows of u1 alone it occurs once, and the plain name stays.
  const value = (row: Transaction) => (names.filter((name) => name === makerOf(row)).length > 1 ? makerWithId(row) : makerOf(row));
  return columns.map((column) => (column === initiator ? { ...initiator, value } : column));
}

const status: TransactionColumn = {
  key: "status",
  label: labels.status,
  value: (transaction) => <TransactionStatus {...transaction} />,
};
export const end = [initiator, status];

const fileTypes = Object.entries(files.fileApproval.fileType).map(([value, label]) => ({ value, label }));
/**
 * The order matters, as adminRecord takes the first two columns and so leaves out the file type.
 */
const file: TransactionColumn[] = [
  { key: "fileName", label: labels.fileName, value: stored("fileName") },
  { key: "fileIdentifier", label: labels.fileIdentifier, value: stored("fileIdentifier") },
  { key: "fileType", label: labels.type, value: stored("transactionType"), options: fileTypes },
];

/** For members that contain only an ID: functions that look up the name. */
const numbered = {
  dashboardId: nameOfTemplate,
  brandId: nameOfBrand,
  messageId: nameOfMailer,
  role: nameOfUserType,
  userSegmentId: nameOfMapped,
  targetValue: nameOfSegment,
};
/**
 * A component of its own because useReading is a hook, which subjectOf, a plain function, can't
 * call.
 */
const NameOf = observer(({ kind, id }: { kind: keyof typeof numbered; id: string }) => useReading(() => numbered[kind](id)).value);

/**
 * Matches names that end in _MAINTENANCE or begin with OTHER_, such as OTHER_TRANSACTION, but not
 * BULK_FILE.
 */
const isOfRecord = ({ discriminator }: Transaction) => /_MAINTENANCE$|^OTHER_/.test(discriminator);

/** Returns who or what a request is about, e.g. the user to be locked, which its type alone doesn't say. Undefined if that isn't known. */
export function subjectOf(transaction: Transaction): Value {
  const { creditAccountName, transactionSnapshot = {} } = transaction; // some lists omit what was sent
  const { name, userId, username, userIdList, billerNickName, categoryName, brandName, dashboardName } = transactionSnapshot;
  const deleted = Array.isArray(userIdList) ? userIdList[0] : undefined; // a list with one user
  // The credit account's name comes first, then the first of these members that is a string. A
  // member that holds a record or a number is passed over.
  const payee =
    creditAccountName ??
    [name, userId, username, deleted, billerNickName, categoryName, brandName, dashboardName].find((text) => typeof text === "string");
  if (payee) return payee;
  // If a request has several such IDs, the order in numbered decides: brandId comes before role.
  const kind = (Object.keys(numbered) as (keyof typeof numbered)[]).find((one) => typeof transactionSnapshot[one] === "string");
  if (kind) return <NameOf kind={kind} id={transactionSnapshot[kind] as string} />;
  // These fallbacks apply just to maintenance and other requests. The customerId is sought at any
  // depth, the rest of the members read here at the top of the snapshot.
  return isOfRecord(transaction)
    ? ((ownName(transactionSnapshot) ??
        transactionSnapshot.merchantCode ??
        transactionSnapshot.partyId ??
        findMember(transactionSnapshot, "customerId") ??
        transactionSnapshot.branchCode) as Value)
    : undefined;
}
const subject: TransactionColumn = { key: "subject", label: more.details, value: subjectOf };
/**
 * The sets below cut this list by position: slice(1) drops the record's number, and slice(0, 2)
 * drops the file name, which adminRecord already has from the file columns.
 */
const record: TransactionColumn[] = [
  { key: "recRefId", label: labels.recRefId, value: stored("recRefId") },
  { key: "fileReferenceNo", label: labels.fileReferenceNo, value: stored("fileRefId") },
  { key: "fileName", label: labels.fileName, value: stored("fileName") },
];

/**
 * Using satisfies instead of a type annotation keeps the exact names of the sets, so a misspelt
 * one fails to compile.
 */
export const columns = {
  account: [date, type, from, amount, ...end],
  request: [date, type, { ...from, label: more.details }, ...end],
  payment: [date, subject, type, from, amount, ...end],
  bill: [
    date,
    { key: "billerName", label: more.billerName, value: (one) => stored("billerName")(one) ?? one.creditAccountName },
    { key: "billerLocation", label: more.billerLocation, value: stored("billerLocation", "location") },
    from,
    amount,
    ...end,
  ],
  file: [date, ...file, { ...amount, label: labels.totalAmount }, ...end],
  fileWithoutAmount: [date, ...file, ...end],
  // The payee says more than the record's number, which its details show.
  record: [date, subject, ...record.slice(1), amount, ...end],
  adminRecord: [date, type, reference, ...file.slice(0, 2), ...record.slice(0, 2), { ...amount, label: labels.totalAmount }, ...end],
  recordWithoutAmount: [date, subject, ...record.slice(1), ...end],
  maintenance: [{ key: "creationDate", label: details.creationDate }, type, subject, reference, ...end],
  other: [date, type, reference, amount, ...end],
  otherWithSubject: [date, type, subject, reference, amount, ...end],
} satisfies Record<string, TransactionColumn[]>;
