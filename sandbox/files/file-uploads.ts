/*
 * Takes in files of bulk records, has them approved, carries them out and reports on each record.
 * An upload passes `check`, which splits the content into records and notes their faults, then
 * `proceed`, which requests approval for the whole file or for each record. The callback given to
 * `fileRequest` calls `run`. No status is stored: `statusOf` derives a record's status from its
 * faults, result, request and planned payment, and a file's status follows from its records. A
 * daily job checks files left over and closes overdue requests. `uploadedFiles`, `fileIdentifiers`
 * and `fileMappings` are shared lists, changed in place.
 */
import { sumOf } from "@/base-models/money";
import { accountsOf } from "../data/accounts";
import { day } from "../data/dates";
import { identifier, parties } from "../data/parties";
import { catalogue } from "../data/tasks";
import { everyUser, type User, users } from "../data/users";
import { instructions } from "../payments/data/instructions";
import { checkLimits, taskCodes } from "../payments/data/limit-use";
import { payments, paymentsOf } from "../payments/data/payments";
import { receiptOf } from "../payments/data/receipt";
import { type Came, close, containing, fileRequest, sentBack, takePlace } from "../server/approval";
import { daily, now, today } from "../server/clock";
import { digits } from "../server/digits";
import { csv, file as saved } from "../server/document";
import { checkTask } from "../server/gate";
import { enumeration } from "../server/lookup";
import { receipt } from "../server/paper";
import { findOrRefuse, where } from "../server/records";
import { Refusal, refuse, say } from "../server/refusal";
import { by, type Call, get, type Listed, post, put, type Resource, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { seed } from "../server/state";
import { fileWith, rowsIn } from "./data/file-formats";
import { amountOf, templates } from "./data/file-records";
import {
  codeOf,
  type FileIdentifier,
  type FileRecord,
  fileIdentifiers,
  fileMappings,
  identifiersOf,
  isFinancial,
  transactionTypes,
  type UploadedFile,
  uploadedFiles,
} from "./data/files";

const approvalStates = {
  PENDING_APPROVAL: "PENDING",
  APPROVED: "APPROVED",
  REJECTED: "REJECTED",
  EXPIRED: "EXPIRED",
  MODIFICATION_REQUESTED: "REJECTED",
} as const;

/** Returns the instruction by which a record is paid on a later day, with the payment once it's made. Undefined for all other records. */
function plannedOf({ result, fields }: FileRecord) {
  // The record and its instruction share a reference number. `payment` stays undefined until one
  // has been made from the instruction, which is how callers tell a planned payment from a
  // completed one.
  const planned = fields.valueDate && instructions.find(({ referenceNumber }) => referenceNumber === result?.referenceNumber);
  return planned ? { ...planned, payment: payments.find(({ instructionId }) => instructionId === planned.instructionId) } : undefined;
}

/**
 * The order of the tests decides. Faults come first, so a faulty record stays `ERROR` even in a
 * deleted file. A planned payment goes before the result, because `run` notes a success as soon as
 * the payment is planned. The request counts last, and a record without one of its own uses the
 * file's.
 */
function statusOf(file: UploadedFile, record: FileRecord) {
  const { errors, result, transaction = file.transaction, fields } = record;
  if (errors.length) return "ERROR";
  if (file.deleted) return "DELETED";
  const planned = plannedOf(record);
  if (planned && !planned.payment) return planned.status === "ACT" ? "APPROVED" : "DELETED";
  // A planned payment can still fail on its day, after the result has said that the record
  // succeeded.
  if (result) return result.succeeded && planned?.payment?.status !== "ERR" ? "COMPLETED" : "FAILED";
  const status = transaction ? approvalStates[transaction.approvalDetails.status] : "VERIFIED";
  // `run` leaves no result for errors other than refusals, so for those the errors of an approved
  // request are the sign of failure.
  if (status === "APPROVED" && transaction?.errors) return "FAILED";
  // ISO dates sort as text, so `<` compares days. Today is still in time, and only records that
  // nobody has decided on can expire.
  return ["PENDING", "VERIFIED"].includes(status) && fields.valueDate && fields.valueDate < today() ? "EXPIRED" : status;
}

/** A file has the first of these statuses that any of its records has. */
const order = ["PENDING", "VERIFIED", "APPROVED", "FAILED", "COMPLETED", "EXPIRED", "REJECTED", "DELETED", "ERROR"] as const;

/**
 * The first entry of `order` with a count above zero is the file's status: two `PENDING` and two
 * `ERROR` records make the file `PENDING`. A fault of the file as a whole overrides this, and a
 * file without records is `UPLOADED`. Content, records and the request itself are kept out of the
 * answer.
 */
function shownFile(file: UploadedFile) {
  const { content, identifier, records, transaction, deleted, fill, ...rest } = file;
  const reached = (records ?? []).map((record) => statusOf(file, record));
  const counts = Object.fromEntries(order.map((status) => [status, reached.filter((one) => one === status).length]));
  const { fileIdentifier, description, transactionType, approvalType } = identifier;
  return {
    ...rest,
    fileIdentifier,
    description,
    transactionType,
    approvalType,
    noOfRecords: records?.length ?? 0,
    counts,
    status: file.reason ? "ERROR" : (order.find((status) => counts[status]) ?? "UPLOADED"),
    totalAmount: isFinancial(transactionType) && records ? { amount: totalOf(records), currency: "INR" } : undefined,
    transactionId: transaction?.transactionId,
  };
}

/** Why a record wasn't carried out: the bank's reason or the approver's remarks. */
function reasonOf({ result, transaction }: Pick<FileRecord, "result" | "transaction">): string | undefined {
  // The result goes first once there is one, and a pending request gives no reason yet. Otherwise
  // the request's first error or its remarks explain the outcome.
  if (result || !transaction || transaction.approvalDetails.status === "PENDING_APPROVAL") return result?.reason;
  return transaction.errors?.[0]?.errorMessage ?? transaction.approvalDetails.remarks;
}

/**
 * Adds up the records it's given, faulty or not. Callers that want only payable ones have to
 * filter them first.
 */
const totalOf = (records: FileRecord[]) =>
  sumOf(
    records.map(({ amount }) => amount?.amount),
    "INR",
  );

/**
 * The fields come first so that the bank's own values replace columns of the same name: the text
 * in `amount` gives way to an amount with its currency. For the reason, the record's own request
 * likewise replaces the file's.
 */
const shownRecord = (file: UploadedFile, record: FileRecord) => ({
  ...record.fields,
  recRefId: record.recRefId,
  line: record.line,
  errors: record.errors,
  amount: record.amount,
  status: statusOf(file, record),
  fileRefId: file.fileRefId,
  fileName: file.fileName,
  referenceNumber: record.result?.referenceNumber,
  reason: plannedOf(record)?.payment?.failureReason ?? reasonOf({ transaction: file.transaction, ...record }),
  transactionId: (record.transaction ?? file.transaction)?.transactionId,
});

/** Reads a file's records, and notes the faults of each and of the file as a whole. */
function check(file: UploadedFile, user: User): void {
  const { identifier, fileName, content } = file;
  const { check: faultsOf } = templates[identifier.fileTemplate]!;
  // Only the ending `.xml` selects XML. Files with any other name are read as CSV.
  const rows = rowsIn(content, fileName.toLowerCase().endsWith(".xml") ? "XML" : "CSV");
  file.records = rows.map(({ line, fields }) => ({
    recRefId: digits(12),
    line,
    fields,
    errors: faultsOf(fields, identifier, user),
    amount: isFinancial(identifier.transactionType) ? amountOf(fields) : undefined,
  }));
  // At least one record must be correct, even with a tolerance of 0. With 50, two of four give 100
  // × 2 / 4 = 50 and pass. One of four gives 25, so the file gets a reason, which keeps `proceed`
  // from sending it.
  const right = file.records.filter(({ errors }) => !errors.length).length;
  if (!rows.length) file.reason = "The file has no records.";
  else if (!right || (100 * right) / rows.length < identifier.ppTolerance)
    file.reason = `Only ${right} of ${rows.length} records are correct.`;
}

/**
 * Carries out one record and keeps the outcome on it. A refusal is noted as the result and also
 * thrown on, so the caller learns of it too. Any other error is thrown without leaving a result.
 */
function run(file: UploadedFile, record: FileRecord, user: User): object {
  try {
    // The date is tested again because approval can come days after the upload.
    if (record.fields.valueDate && record.fields.valueDate < today()) refuse("PERN_FU_0009", "The value date has passed.");
    const referenceNumber = templates[file.identifier.fileTemplate]!.run(record.fields, file.identifier, user);
    // This must be set before `cameOf` looks at the record, since the status is derived from it.
    record.result = { succeeded: true, referenceNumber };
    return containing({ externalReferenceId: referenceNumber }, () => [cameOf(file, record)]);
  } catch (error) {
    if (error instanceof Refusal) record.result = { succeeded: false, reason: error.message };
    throw error;
  }
}

/**
 * Derives the approval task from the type and level. `DTF` approved by record gives the code
 * `FU_F_DFR`, the name `Domestic Funds Transfer - Record Level Approval` and the discriminator
 * `BULK_RECORD`. Types without payments get the prefix `NON_FINANCIAL_`, and billers have one
 * discriminator for both levels.
 */
function taskOf({ transactionType, approvalType }: Pick<FileIdentifier, "transactionType" | "approvalType">) {
  const level = approvalType === "F" ? "File" : "Record";
  const name = `${transactionTypes[transactionType]} - ${level} Level Approval`;
  const kind = `${isFinancial(transactionType) ? "" : "NON_FINANCIAL_"}BULK_${level.toUpperCase()}`;
  return {
    code: codeOf(transactionType, approvalType),
    name,
    discriminator: transactionType === "BLR" ? "BULK_RECORD_ADMIN" : kind,
  };
}

/** Lists the transactions for whole files of payments from the start, so that limits can be set before the first file is sent. */
seed(() => {
  for (const transactionType of (Object.keys(transactionTypes) as (keyof typeof transactionTypes)[]).filter(isFinancial)) {
    const { code, name } = taskOf({ transactionType, approvalType: "F" });
    catalogue(code, name);
  }
});

/**
 * Sends the valid records of a file for approval: as one request, or as one for each record. Those that need no approval are carried out at
 * once. Does nothing if the file as a whole has a fault.
 */
async function proceed(file: UploadedFile, user: User): Promise<void> {
  if (file.reason) return;
  const { identifier } = file;
  const records = file.records!.filter(({ errors }) => !errors.length);
  if (identifier.approvalType === "F") {
    await proceedAsOne(file, user, totalOf(records));
    return;
  }
  const { fileRefId } = file;
  // Requests are made one after another. Each callback is bound to its own record, so one record
  // can be paid while another is rejected.
  for (const record of records) {
    const named = { fileRefId, recRefId: record.recRefId };
    record.transaction = await fileRequest(taskOf(identifier), user, named, listedOf(file, record), () => run(file, record, user));
  }
}

/** Values for columns that only lists of files and of their records have. */
const columnsOf = ({ fileName, identifier: { fileIdentifier, transactionType } }: UploadedFile) => ({
  fileName,
  fileIdentifier,
  transactionType,
});

/**
 * The total is a parameter because the sample of salaries is sent for approval before its records
 * exist. Files without payments have neither an amount nor an account in the list.
 */
async function proceedAsOne(file: UploadedFile, user: User, total: number): Promise<void> {
  const { fileRefId, identifier } = file;
  const amount = isFinancial(identifier.transactionType) ? { amount: total, currency: "INR" } : undefined;
  const listed = { amount, accountId: amount && identifier.debitAccountNumber, more: columnsOf(file) };
  file.transaction = await fileRequest(taskOf(identifier), user, { fileRefId }, listed, () => {
    // An approver can decide before anyone has opened the file, so its records may have to be
    // created now.
    file.fill?.();
    for (const record of file.records!.filter(({ errors }) => !errors.length))
      try {
        run(file, record, user);
      } catch (error) {
        // A refused record must not stop the others, and its reason is already in its result. An
        // unexpected error does end the run.
        if (!(error instanceof Refusal)) throw error;
      }
    // The outcomes are passed as a function, so each call derives them anew. This matters for
    // payments that are still planned.
    return containing({}, () => file.records!.filter(({ errors }) => !errors.length).map((record) => cameOf(file, record)));
  });
}

/** The outcome of an approved record. Empty while its payment is planned for a later day. */
function cameOf(file: UploadedFile, record: FileRecord): Came {
  const status = statusOf(file, record);
  if (status === "APPROVED") return {};
  return status === "COMPLETED" ? { succeeded: true } : { succeeded: false, reason: shownRecord(file, record).reason };
}

/** Returns the details of a record that approvals lists show. */
function listedOf(file: UploadedFile, { fields, amount }: FileRecord): Listed {
  const key = (value?: string) => (value ? identifier(value) : undefined);
  // A fixed debit account goes before the record's own column. The name is the first one present,
  // since kinds of records keep it in different columns.
  return {
    amount,
    accountId: amount && (file.identifier.debitAccountNumber ?? key(fields.debitAccount)),
    creditAccountId: key(fields.creditAccount),
    creditAccountName:
      fields.beneficiaryName ?? fields.billerName ?? fields.virtualAccountName ?? fields.structureName ?? fields.remitterListName,
    valueDate: fields.valueDate || undefined,
    more: columnsOf(file),
  };
}

/**
 * `ALL` lets spreadsheets pass this test, but `upload` then refuses them with the advice to save
 * them as CSV. With `TXT` they are refused for their format.
 */
const accepted = { TXT: /\.(csv|txt)$/i, ALL: /\.(csv|xml|xlsx?)$/i };
/**
 * This is 5,242,880 bytes. A file of exactly this size is still accepted.
 */
const largest = 5 * 1024 * 1024;

const identifierFor = (user: User, FI: string) =>
  identifiersOf(user).find(({ fileIdentifier }) => fileIdentifier === FI) ??
  refuse("PERN_FU_0001", "This file identifier isn't mapped to you.", 403);

/** Users confirm an upload with their second factor, like the transactions that the file contains. */
const confirmed = (resource: Resource): Resource => ({ ...resource, confirms: ({ user, body }) => taskOf(identifierFor(user, body.FI)) });

/**
 * The file is tested before it's added to `uploadedFiles`, so one that fails these tests isn't
 * listed. Faulty records don't refuse an upload, nor does a reason noted by `check`: such a file
 * is kept and shown as `ERROR`. Only the route on which users state the total passes `announced`.
 */
async function upload(
  { user, headers }: Pick<Call, "user" | "headers">,
  { file, FI }: { file: File; FI: string },
  announced?: { amount: string; currency: string },
) {
  const identifier = identifierFor(user, FI);
  const task = taskOf(identifier);
  checkTask(user, task.code);
  const replaced = sentBack(headers, user, task.discriminator);
  if (!file.size) refuse("PERN_FU_0002", "The uploaded file is empty, Please upload a valid file.");
  if (file.size > largest) refuse("PERN_FU_0003", "The uploaded file exceeds the maximum permissible size of 5 MB.");
  if (!accepted[identifier.formatType].test(file.name)) refuse("PERN_FU_0004", "This file identifier doesn't accept files of this format.");
  if (/xlsx?$/i.test(file.name)) refuse("PERN_FU_0005", "The bank can't read this spreadsheet. Please save it as CSV.");
  const uploaded = received(user, identifier, file.name, await file.text());
  check(uploaded, user);
  const { length } = uploaded.records!;
  if (length > identifier.maxNoOfRecords)
    refuse("PERN_FU_0006", say`The file has ${length} records. The maximum is ${identifier.maxNoOfRecords}.`);
  // One record with an amount is enough to pass. If there is none, the headings are taken to be
  // wrong, not the records.
  if (length && isFinancial(identifier.transactionType) && !uploaded.records!.some(({ fields }) => fields.amount))
    refuse("PERN_FU_0008", "The file's columns don't match the bulk upload sheet.");
  // The total includes faulty records whose amounts could be read. A stated 10 doesn't match a
  // single record of 10.10.
  if (announced && Number(announced.amount) !== totalOf(uploaded.records!))
    refuse(
      "PERN_FU_0007",
      say`The records add up to ${announced.currency} ${totalOf(uploaded.records!).toFixed(2)}, not the amount entered.`,
    );
  const right = uploaded.records!.filter(({ errors }) => !errors.length);
  // Only correct records count towards the limits. `codeOf` gets no level here, so the limits are
  // those of the file's code, e.g. `FU_F_DFT`, even if `DTF` records are approved one by one.
  if (right.length && isFinancial(identifier.transactionType))
    checkLimits(user, { amount: totalOf(right), currency: "INR" }, { task: codeOf(identifier.transactionType) });
  uploadedFiles.unshift(uploaded);
  await proceed(uploaded, user);
  // Only one request can take the place of the one that was sent back. For a file approved by
  // record, it's that of the first correct record that has one.
  const request = uploaded.transaction ?? right.find(({ transaction }) => transaction)?.transaction;
  if (request) takePlace(request, replaced);
  return { fileRefId: uploaded.fileRefId };
}

/**
 * The identifier is copied, so a later change to its definition doesn't alter the rules of files
 * already uploaded. `records` is left out until `check` sets it.
 */
const received = (
  user: User,
  identifier: FileIdentifier,
  fileName: string,
  content: string,
  uploadDate = now().toISOString(),
): UploadedFile => ({
  fileRefId: digits(14),
  fileName,
  content,
  partyId: user.party.id.value,
  createdBy: user.userName,
  uploadDate,
  identifier: { ...identifier },
});

/**
 * Files belong to the party, so colleagues see each other's. Records still to be created are made
 * here, because statuses and counts are derived from them.
 */
function filesOf({ party }: User): UploadedFile[] {
  const files = uploadedFiles.filter(({ partyId }) => partyId === party.id.value);
  for (const file of files) file.fill?.();
  return files;
}
const fileOf = (user: User, fileRefId: string) => findOrRefuse(filesOf(user), fileRefId, "fileRefId");

/**
 * Records without an amount count as 0, so any lower bound above 0 leaves them out.
 */
const amountsFrom = ({ amount }: { amount?: { amount: number } }, from: string) => (amount?.amount ?? 0) >= Number(from);
const amountsTo = ({ amount }: { amount?: { amount: number } }, to: string) => (amount?.amount ?? 0) <= Number(to);

/**
 * Refuses users who can't maintain a party's file identifiers. Companies' administrators maintain their own company's, the bank's staff
 * all.
 */
const mayMaintain = (user: User, partyId: string) =>
  user.segment === "ADMIN" || user.party.id.value === partyId || refuse("PERN_COM_0403", "This party isn't yours.", 403);

const fileTemplates = {
  TRANSFER: "Funds Transfer",
  PAYEE: "Beneficiary",
  BILLER: "Biller",
  INVOICE: "Invoice",
  VIRTUAL_ACCOUNT: "Virtual Account",
  VIRTUAL_STRUCTURE: "Virtual Accounts Structure",
  REMITTER_ID: "Remitter ID",
};

/**
 * Types that are absent here, such as `IP` and `MPY`, use `PAYEE`. `checked` deals with payments
 * before it reads this table.
 */
const templateOf: Partial<Record<keyof typeof transactionTypes, keyof typeof fileTemplates>> = {
  BLR: "BILLER",
  INV: "INVOICE",
  VAC: "VIRTUAL_ACCOUNT",
  VAS: "VIRTUAL_STRUCTURE",
  VID: "REMITTER_ID",
};

/**
 * The party's name isn't part of it, because `checked` takes the name from the party itself.
 */
const definition = {
  fileIdentifier: "text",
  description: "text",
  partyId: "id",
  transactionType: oneOf(...(Object.keys(transactionTypes) as (keyof typeof transactionTypes)[])),
  accountingType: oneOf("SDMC", "MDMC"),
  formatType: oneOf("TXT", "ALL"),
  approvalType: oneOf("R", "F"),
  fileTemplate: oneOf(...(Object.keys(fileTemplates) as (keyof typeof fileTemplates)[])),
  ppTolerance: "number",
  maxNoOfRecords: "number",
  "debitAccountNumber?": "id",
} as const;

/** Refuses a file identifier whose settings don't fit together, or whose party the user can't maintain. */
function checked(user: User, body: Omit<FileIdentifier, "partyName">): FileIdentifier {
  // The right to maintain the party is tested first, so another company's administrator is refused
  // before the party is looked up.
  mayMaintain(user, body.partyId.value);
  const party = findOrRefuse(Object.values(parties), body.partyId.value);
  const template = isFinancial(body.transactionType) ? "TRANSFER" : (templateOf[body.transactionType] ?? "PAYEE");
  if (body.fileTemplate !== template) refuse("PERN_FU_0010", "This file template is for another type of record.");
  if (body.ppTolerance < 0 || body.ppTolerance > 100) refuse("PERN_FU_0011", "The tolerance must be a percentage.");
  if (body.maxNoOfRecords < 1 || body.maxNoOfRecords > 10_000) refuse("PERN_FU_0012", "A file can have up to 10000 records.");
  if (isFinancial(body.transactionType) && body.accountingType === "SDMC" && !body.debitAccountNumber)
    refuse("PERN_FU_0013", "Please choose the account to debit for all records.");
  const { debitAccountNumber } = body;
  // `accountsOf` takes a user but gets only a party here, so this call relies on it needing
  // nothing else of the user.
  if (debitAccountNumber && !accountsOf({ party } as User, "CSA").some(({ id }) => id.value === debitAccountNumber.value))
    refuse("PERN_FU_0014", "The debit account doesn't belong to the party.");
  return { ...body, partyName: party.personalDetails.fullName };
}

/**
 * Refuses if a mapping names an identifier that doesn't exist, whereas `identifiersOf` leaves such
 * a mapping out.
 */
const mappingsOf = (userName: string) =>
  fileMappings
    .filter((mapping) => mapping.userName === userName)
    .map(({ fileIdentifier, sensitiveCheck }) => ({ ...findOrRefuse(fileIdentifiers, fileIdentifier, "fileIdentifier"), sensitiveCheck }));

export default [
  enumeration("approvalTypes", { R: "Record", F: "File" }),
  enumeration("formatTypes", { TXT: "Delimited Text", ALL: "Text, XML or Spreadsheet" }),
  enumeration("accountingTypes", { SDMC: "Single Debit Multiple Credit", MDMC: "Multiple Debit Multiple Credit" }),
  enumeration("transactionTypes", transactionTypes),
  enumeration("fileTemplates", fileTemplates),

  by(
    ["CORP", "CORPADMIN", "ADMIN"],
    [
      get("fileUploads/userFileIdentifiersMappings", ({ user }) => ({ userFileIdentifiersMappings: identifiersOf(user) })),
      /** Downloads an example of a file for this identifier. */
      get("fileUploads/userFileIdentifiersMappings/{fileIdentifier}/template", ({ user, fileIdentifier }) => {
        const { fileTemplate, debitAccountNumber } = findOrRefuse(identifiersOf(user), fileIdentifier, "fileIdentifier");
        const { sample } = templates[fileTemplate]!;
        // Where the identifier has a debit account, the sample must name it too, because records
        // with another account are faulty.
        const example = debitAccountNumber ? { ...sample, debitAccount: debitAccountNumber.value } : sample;
        return saved(`${fileIdentifier}.csv`, "text/csv", fileWith([example], "CSV"));
      }),
      confirmed(post("fileUploads/files", { file: "file", FI: "text" }, (call) => upload(call, call.body))),
      confirmed(
        post("cz/v1/fileUploads/files", { file: "file", FI: "text", amount: "text", currency: "text" }, (call) =>
          upload(call, call.body, call.body),
        ),
      ),
      get("fileUploads/files", ({ user, query }) => ({
        files: where(filesOf(user).map(shownFile), query, "fileRefId", "fileName~", "fileIdentifier", "transactionType", "status", {
          // Only the day is compared, so files uploaded at any time on the first or last day are
          // included.
          fromDate: ({ uploadDate }, from) => uploadDate.slice(0, 10) >= from.slice(0, 10),
          toDate: ({ uploadDate }, to) => uploadDate.slice(0, 10) <= to.slice(0, 10),
        }),
      })),
      get("fileUploads/files/{fileRefId}", ({ user, fileRefId }) => ({ file: shownFile(fileOf(user, fileRefId)) })),
      remove("fileUploads/files/{fileRefId}", ({ user, fileRefId }) => {
        const file = fileOf(user, fileRefId);
        if (file.createdBy !== user.userName) refuse("PERN_FU_0015", "Only the person who uploaded a file can delete it.", 403);
        // The status alone isn't enough: `PENDING` comes first in `order`, so a file with one paid
        // and one waiting record is still `PENDING`. A single result therefore blocks the
        // deletion.
        if (!["PENDING", "UPLOADED", "ERROR"].includes(shownFile(file).status) || file.records?.some(({ result }) => result))
          refuse("PERN_FU_0016", "Records from this file have already been processed.");
        file.deleted = true;
        // The file stays in the list as deleted. Its own request and those of its records are
        // closed, so that approvers don't decide on them any more.
        const waiting = [file.transaction, ...(file.records ?? []).map(({ transaction }) => transaction)];
        for (const transaction of waiting) if (transaction) close(transaction, "REJECTED", "Deleted by the user who made it.");
      }),
      get("fileUploads/files/{fileRefId}/records", ({ user, fileRefId, query }) => {
        const file = fileOf(user, fileRefId);
        const found = where(
          (file.records ?? []).map((record) => shownRecord(file, record) as ReturnType<typeof shownRecord> & Record<string, string>),
          query,
          "status",
          "recRefId",
          ...(["debitAccount", "creditAccount", "network", "currency", "beneficiaryType", "accountType", "billerCategory"] as const),
          ...([
            "beneficiaryName~",
            "accountName~",
            "billerName~",
            "invoiceNumber~",
            "virtualAccountNo~",
            "structureCode~",
            "remitterListId~",
          ] as const),
          {
            fromDate: ({ valueDate = "" }, from) => valueDate >= from.slice(0, 10),
            toDate: ({ valueDate = "" }, to) => valueDate <= to.slice(0, 10),
            fromAmount: amountsFrom,
            toAmount: amountsTo,
          },
        );
        return { records: found };
      }),
      /** With `media`, it returns the receipt of the record's payment, if there is one. */
      get("fileUploads/files/{fileRefId}/records/{recRefId}", ({ user, fileRefId, recRefId, query }) => {
        const file = fileOf(user, fileRefId);
        const record = findOrRefuse(file.records ?? [], recRefId, "recRefId");
        // A planned payment goes before the record's result once it's made. Without `media`, or
        // while there is no payment, the record itself is returned instead of a receipt.
        const { referenceNumber: reference } = plannedOf(record)?.payment ?? record.result ?? {};
        const paid = query.has("media") && paymentsOf(user).find(({ referenceNumber }) => referenceNumber === reference);
        return paid ? receipt(taskCodes[paid.transactionType], receiptOf(paid)) : { record: shownRecord(file, record) };
      }),
      get("fileUploads/files/{fileRefId}/content", ({ user, fileRefId }) => {
        const { fileName, content } = fileOf(user, fileRefId);
        return saved(fileName, "application/octet-stream", content);
      }),
      get("fileUploads/files/{fileRefId}/errorFile", ({ user, fileRefId }) => {
        const wrong = (fileOf(user, fileRefId).records ?? []).filter(({ errors }) => errors.length);
        const rows = wrong.map(({ line, errors, fields }) => ({ Line: `${line}`, Error: errors.join("; "), ...fields }));
        return saved(`errors-${fileRefId}.csv`, "text/csv", csv(rows));
      }),
      get("fileUploads/files/{fileRefId}/responseFile", ({ user, fileRefId }) => {
        const file = fileOf(user, fileRefId);
        // Lists correct and faulty records alike. The reason is that of the result, or else the
        // faults joined by semicolons.
        const rows = (file.records ?? []).map((record) => ({
          Line: `${record.line}`,
          Status: statusOf(file, record),
          Reference: record.result?.referenceNumber ?? "",
          Reason: record.result?.reason ?? record.errors.join("; "),
          ...record.fields,
        }));
        return saved(`response-${fileRefId}.csv`, "text/csv", csv(rows));
      }),
    ],
  ),

  by(
    ["CORPADMIN", "ADMIN"],
    [
      get("fileUploads/fileIdentifiers?partyId={partyId}", ({ user, partyId }) => {
        mayMaintain(user, partyId);
        return { fileIdentifiers: fileIdentifiers.filter((identifier) => identifier.partyId.value === partyId) };
      }),
      get("fileUploads/fileIdentifiers/{fileIdentifier}", ({ user, fileIdentifier }) => {
        const identifier = findOrRefuse(fileIdentifiers, fileIdentifier, "fileIdentifier");
        mayMaintain(user, identifier.partyId.value);
        return { fileIdentifier: identifier };
      }),
      task("FU_M_FI", "File Identifier Maintenance", [
        post("fileUploads/fileIdentifiers", definition, ({ user, body }) => {
          // Names must be unique across all parties, because mappings refer to an identifier by
          // its name alone.
          if (fileIdentifiers.some(({ fileIdentifier }) => fileIdentifier === body.fileIdentifier))
            refuse("PERN_FU_0017", "This file identifier is taken.");
          fileIdentifiers.push(checked(user, body));
        }),
        put("fileUploads/fileIdentifiers/{fileIdentifier}", definition, ({ user, fileIdentifier, body }) => {
          const identifier = findOrRefuse(fileIdentifiers, fileIdentifier, "fileIdentifier");
          // Mappings hold only the name, so renaming an identifier would cut it off from its
          // users.
          if (body.fileIdentifier !== fileIdentifier || body.partyId.value !== identifier.partyId.value)
            refuse("PERN_FU_0018", "A file identifier's name and party can't be changed.");
          // `checked` runs before anything is assigned, so a refusal leaves the definition as it
          // was. The account is cleared first because a body without one would otherwise keep the
          // old account.
          Object.assign(identifier, { debitAccountNumber: undefined }, checked(user, body));
        }),
      ]),
      get("fileUploads/userFileIdentifiersMappings/users/{userName}", ({ user, userName }) => {
        mayMaintain(user, findOrRefuse(users, userName, "userName").party.id.value);
        return { userFileIdentifiersMappings: mappingsOf(userName) };
      }),
      task(
        "FU_M_UFIM",
        "User File Identifier Mapping",
        put(
          "fileUploads/userFileIdentifiersMappings/users/{userName}",
          { mappings: listOf({ fileIdentifier: "text", sensitiveCheck: "flag" }) },
          ({ user, userName, body: { mappings } }) => {
            const { party } = findOrRefuse(users, userName, "userName");
            mayMaintain(user, party.id.value);
            if (!mappings.length) refuse("PERN_FU_0019", "Please select the file identifier to be mapped to the user.");
            // Only identifiers of the user's own party can be mapped. Each is looked up before the
            // list changes, so one wrong name leaves the old mappings in place.
            const own = fileIdentifiers.filter(({ partyId }) => partyId.value === party.id.value);
            for (const { fileIdentifier } of mappings) findOrRefuse(own, fileIdentifier, "fileIdentifier");
            const others = fileMappings.filter((mapping) => mapping.userName !== userName);
            // Replaces all mappings of this user and keeps those of others. `splice` changes the
            // shared array itself, which `identifiersOf` reads.
            fileMappings.splice(0, fileMappings.length, ...others, ...mappings.map((mapping) => ({ ...mapping, userName })));
          },
        ),
      ),
    ],
  ),
];

/**
 * Checks files that haven't been checked yet. Then closes requests whose value date is over: they won't be paid any more, so no one needs
 * to decide on them.
 */
daily(() => {
  // Files with `fill` are skipped, as it runs the check itself. Files are only checked here and
  // not sent for approval.
  for (const file of uploadedFiles)
    if (!file.records && !file.fill && !file.deleted) check(file, findOrRefuse(everyUser(), file.createdBy, "userName"));
  // Today already counts as over here, while `run` and `statusOf` still accept it.
  const isOver = ({ fields: { valueDate } }: FileRecord) => !!valueDate && valueDate <= today();
  for (const { transaction: whole, records = [] } of uploadedFiles) {
    // A request for a whole file stays open as long as one correct record has a later value date
    // or none. Requests for single records are closed one by one.
    const right = records.filter(({ errors }) => !errors.length);
    const over = right.filter(isOver).map(({ transaction }) => transaction);
    if (right.every(isOver)) over.push(whole); // also closed if the records of a large sample don't exist yet
    for (const transaction of over)
      if (transaction?.approvalDetails.status === "PENDING_APPROVAL") close(transaction, "EXPIRED", "The value date has passed.");
  }
});

const row = (changes: Record<string, string> = {}) => ({ ...templates.TRANSFER!.sample, valueDate: today(), ...changes });

/** Sample files: approved by records, one with faults, one that expired, a large one, one that isn't checked yet, and one with payees. */
seed(() => {
  const maker = findOrRefuse(users, "maker", "userName");
  // Takes a sample along the path of an upload, but without the tests of size, format and limits.
  // `days` sets the upload date relative to today, and the name's ending selects the format.
  const add = (days: number, id: string, name: string, rows: Record<string, string>[], unchecked = false) => {
    const identifier = findOrRefuse(fileIdentifiers, id, "fileIdentifier");
    const content = fileWith(rows, name.endsWith(".xml") ? "XML" : "CSV");
    const file = received(maker, identifier, name, content, day(days));
    uploadedFiles.unshift(file);
    if (unchecked) return;
    check(file, maker);
    // Not awaited, because seeding is synchronous. `check` has finished by now, so the records
    // exist when `add` returns.
    void proceed(file, maker);
  };
  add(-9, "SUPPLIERS", "suppliers-last-week.csv", [row({ amount: "1200.50" }), row({ amount: "800.25" })]);
  // The first entry is the file just added. Its dates are set back after the check, which saw
  // today's date, so the waiting records show as expired.
  for (const { fields } of uploadedFiles[0]!.records!) fields.valueDate = day(-8).slice(0, 10);
  // If only the last, unchanged row is correct, 100 × 1 / 5 = 20 is below the tolerance of 50, and
  // nothing is sent for approval.
  add(-2, "SUPPLIERS", "suppliers-wrong.csv", [
    row({ amount: "12,00" }),
    row({ bankCode: "NORTHERN" }),
    row({ valueDate: "31/12/2026" }),
    row({ debitAccount: "100100004121" }),
    row(),
  ]);
  // Even with one faulty record of three, about 67% are correct, so the others go for approval.
  add(-1, "SUPPLIERS", "suppliers.csv", [
    row(),
    row({ beneficiaryName: "Dye Works", creditAccount: "330099887766", amount: "12500.75" }),
    row({ beneficiaryName: "Loom, Reed & Sons", amount: "0" }),
  ]);
  add(-1, "INTERNALXML", "internal.xml", [
    row({ creditAccount: "100500006131", beneficiaryName: "Nila Kapoor", bankCode: "", network: "", amount: "950.10" }),
  ]);
  const salaries = received(maker, findOrRefuse(fileIdentifiers, "SALARIES", "fileIdentifier"), "salaries.csv", "");
  uploadedFiles.unshift(salaries);
  // Sent straight for approval with the total that `fill` will produce, 10,000 × 10.01 = 100,100,
  // as there are no records to check or add up yet.
  void proceedAsOne(salaries, maker, 100_100);
  // Taken now and not inside `fill`, so that records created days later keep this date and can
  // expire.
  const valueDate = today();
  salaries.fill = () => {
    const employee = (at: number) => ({
      beneficiaryName: `Employee ${at + 1}`,
      creditAccount: `${440_000_000_000 + at}`,
      debitAccount: "",
      valueDate,
    });
    salaries.content = fileWith(
      Array.from({ length: 10_000 }, (_, at) => row({ ...employee(at), amount: "10.01" })),
      "CSV",
    );
    // Cleared so that the records are created only once. A second run would give them new
    // reference IDs and lose their results.
    salaries.fill = undefined;
    check(salaries, maker);
    salaries.reason = undefined; // there were no faults when it was uploaded
    // Without faults, the status of these records depends on the request and value date, even if
    // `fill` first runs on a later day.
    for (const record of salaries.records!) record.errors = [];
  };
  add(0, "PAYEES", "payees.csv", [templates.PAYEE!.sample]);
  // Stays without records, and so `UPLOADED`, until the daily job checks it.
  add(0, "SUPPLIERS", "suppliers-just-now.csv", [row()], true);
});
