import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { billPayments } from "../../bills/data/bill-payments";
import { type Biller, billers } from "../../bills/data/billers";
import { billSources, billStates } from "../../bills/data/receipt";
import { registeredBillers } from "../../bills/data/registered-billers";
import { accountOf, accountsOf } from "../../data/accounts";
import { rules, workflows } from "../../data/approval-rules";
import { type AuditEntry, search } from "../../data/audit-log";
import { segmentOf } from "../../data/authentication-maintenances";
import { ledger } from "../../data/ledger";
import { merchants } from "../../data/merchants";
import { partyFor } from "../../data/parties";
import { policyOf } from "../../data/role-policies";
import { accessPoints, applicationRoles, enterpriseRoleOf, enterpriseRoles, segments } from "../../data/roles";
import { tasks } from "../../data/tasks";
import { userGroups } from "../../data/user-groups";
import { type User, users } from "../../data/users";
import { holderName, kycStatuses, type Wallet, wallets } from "../../data/wallets";
import { fileIdentifiers, fileMappings, transactionTypes } from "../../files/data/files";
import { type HandedPayment, handedPayments } from "../../payments/data/handed-payments";
import { payeesOf } from "../../payments/data/payees";
import { payments } from "../../payments/data/payments";
import { transactions } from "../../server/approval";
import { today } from "../../server/clock";
import { one } from "../../server/records";
import { taxDeclarations } from "./tax-declarations";

/** What a report was asked for, by name. What was left out lets everything pass. */
export type Asked = Record<string, string | undefined>;

type Content = (asked: Asked, user: User) => object[];

/** A code as people read it: "DOMESTIC" as "Domestic". */
const worded = (code: string) => code.charAt(0) + code.slice(1).toLowerCase().replaceAll("_", " ");
const countryNames = new Intl.DisplayNames(["en"], { type: "region" });
const userTypeOf = (id: string) => one(enterpriseRoles, id, "enterpriseRoleId").enterpriseRoleName;

const during = ({ startDate, endDate }: Asked, moment = "") => {
  const date = moment.slice(0, 10);
  return (!startDate || date >= startDate) && (!endDate || date <= endDate);
};
const holds = (text: string | undefined, wanted = "") => (text ?? "").toLowerCase().includes(wanted.trim().toLowerCase());
const is = (value: string | undefined, wanted?: string) => !wanted || value === wanted.trim();

/** The party that a report is about: who isn't of the bank reads of his own alone. */
const partyOf = ({ partyId }: Asked, user: User) => partyFor(user, partyId?.trim() || user.party.id.value);
const ofParty = (asked: Asked, user: User) => {
  const { id } = partyOf(asked, user);
  return ({ partyId }: { partyId?: string | null | User["party"]["id"] }) =>
    (typeof partyId === "object" ? partyId?.value : partyId) === id.value;
};
/** Refuses a party that the bank doesn't know, where one was named. */
const isOf = (asked: Asked, user: User) => {
  const wanted = asked.partyId?.trim() && partyOf(asked, user).id.value;
  return (partyId: string) => !wanted || partyId === wanted;
};

/** What was debited beside the merchant's amount. */
const chargeOf = (total: Amount, request?: HandedPayment) =>
  request ? { ...total, amount: sumOf([total.amount, -request.txnAmt.amount], total.currency) } : "";

/** "2026-12-21T09:30:00.000Z" as "2026-12-21 09:30:00": a document otherwise shows the day alone. */
const momentOf = (time: string) => time.replace(/^(\d{4}-\d\d-\d\d)T(\d\d:\d\d:\d\d).*$/, "$1 $2");

const waiting: Content = (asked, user) =>
  transactions
    .filter(ofParty(asked, user))
    .filter(({ approvalDetails }) => approvalDetails.status === "PENDING_APPROVAL")
    .map(({ transactionId, taskDTO, createdBy, creationDate, amount }) => ({
      transactionId,
      transaction: taskDTO.name,
      createdBy,
      creationDate,
      amount,
    }));

const beneficiaries: Content = (asked, user) =>
  payeesOf({ ...user, party: partyOf(asked, user) }).map(({ payeeName, nickName, payeeType, accountNumber, bankDetails, createdBy }) => ({
    payeeName,
    nickName,
    payeeType: worded(payeeType),
    accountNumber,
    bank: bankDetails?.name,
    createdBy,
  }));

const identifiers: Content = (asked, user) =>
  fileIdentifiers
    .filter(ofParty(asked, user))
    .map(({ fileIdentifier, description, transactionType, fileTemplate, approvalType, maxNoOfRecords }) => ({
      fileIdentifier,
      description,
      transactionType: transactionTypes[transactionType],
      fileTemplate,
      approvalType: approvalType === "R" ? "By record" : "As a whole",
      maxNoOfRecords,
      users: fileMappings.filter((mapping) => mapping.fileIdentifier === fileIdentifier).length,
    }));

/** Who may upload which files, in the order of the users or of the identifiers. */
const uploaders =
  (first: "userName" | "fileIdentifier"): Content =>
  (asked, user) => {
    const own = fileIdentifiers.filter(ofParty(asked, user)).map(({ fileIdentifier }) => fileIdentifier);
    return fileMappings
      .filter(({ fileIdentifier }) => own.includes(fileIdentifier))
      .map(({ sensitiveCheck, ...mapping }) => ({ [first]: mapping[first], ...mapping, sensitiveCheck: sensitiveCheck ? "Yes" : "No" }))
      .sort((a, b) => a[first].localeCompare(b[first]));
  };

const groups: Content = (asked, user) =>
  userGroups.filter(ofParty(asked, user)).map(({ name, description, users: members }) => ({
    name,
    description,
    members: members.map(({ userId }) => userId).join(", "),
  }));

const approverOf = ({ name, users: [user] }: (typeof workflows)[number]["steps"][number]["userGroup"]) => name ?? user?.userId;
const flows: Content = (asked, user) =>
  workflows.filter(ofParty(asked, user)).map(({ name, description, steps }) => ({
    name,
    description,
    approvers: steps.map(({ userGroup }) => approverOf(userGroup)).join(", then "),
  }));

/** An account's entries, the newest first. Of one moment the last that was booked tells what was left. */
const entriesOf = (accountId: string) =>
  ledger
    .filter(({ key }) => key.accountId === accountId)
    .reverse()
    .sort((a, b) => b.date.localeCompare(a.date));

/** What each account held at the end of each day; today's balance where no day was named. */
const balances: Content = ({ startDate, endDate }, user) => {
  const last = endDate && endDate < today() ? endDate : today();
  const days: string[] = [];
  for (let at = last; at >= (startDate ?? last) && days.length < 366; at = new Date(Date.parse(at) - 86_400_000).toISOString().slice(0, 10))
    days.push(at);
  return accountsOf(user).flatMap(({ id, productDTO, currentBalance }) => {
    const entries = entriesOf(id.value);
    const opening = entries.at(-1);
    const before = opening && {
      ...opening.amount,
      amount: opening.runningBalance.amount + (opening.transactionType === "C" ? -1 : 1) * opening.amount.amount,
    };
    return days.map((date) => ({
      date,
      account: id,
      product: productDTO.name,
      balance:
        date === today()
          ? currentBalance
          : (entries.find((entry) => entry.date.slice(0, 10) <= date)?.runningBalance ?? before ?? currentBalance),
    }));
  });
};

/** The account is named by its number and its branch. */
const movements: Content = (asked, user) => {
  const { id } = accountOf(user, asked.account?.split("~")[0] ?? "");
  return entriesOf(id.value)
    .filter(({ date }) => during(asked, date))
    .map(({ key, date, description, transactionType, amount, runningBalance }) => ({
      date,
      reference: key.transactionReferenceNumber,
      description,
      debit: transactionType === "D" ? amount : "",
      credit: transactionType === "C" ? amount : "",
      runningBalance,
    }));
};

const isHolder =
  ({ emailId, mobileNo }: Asked) =>
  (wallet: Wallet) =>
    is(wallet.emailId, emailId) && is(wallet.mobileNo, mobileNo);
const holderOf = (wallet: Wallet) => {
  const { walletId, emailId, mobileNo } = wallet;
  return { walletId, holder: holderName(wallet), emailId, mobileNo };
};

const isBiller =
  ({ billerId, billerAccountNumber, billerName }: Asked) =>
  (biller: Biller) =>
    is(biller.id, billerId) && is(biller.accountNumber, billerAccountNumber) && holds(biller.name, billerName);
const billsOf = (asked: Asked, { id }: Biller) =>
  billPayments.filter(({ billerId, paymentDate }) => billerId === id && during(asked, paymentDate));

/** The calls of outside and own applications in a day, a week or a month. */
const consumption: Content = (asked, user) => {
  const isMeant = isOf(asked, user);
  const passes = (entry: AuditEntry) =>
    during(asked, entry.transactionDate) &&
    isMeant(entry.partyId) &&
    holds(entry.partyName, asked.partyName) &&
    is(entry.touchPoint, asked.touchPoint) &&
    is(entry.userName, asked.userId) &&
    (!asked.userSegment || segmentOf(one(users, entry.userName, "userName")) === asked.userSegment);
  const calls = new Map<string, { calls: number; failed: number }>();
  for (const { transactionDate, restUrl, touchPoint, partyId, partyName, status } of search(passes, 1, Number.POSITIVE_INFINITY)
    .auditList) {
    const period = periodOf(transactionDate, asked.frequency);
    const key = [period, restUrl, touchPoint, partyId].join(" ");
    const service = { period, service: restUrl, touchPoint: one(accessPoints, touchPoint).description, partyId, partyName };
    if (!calls.has(key)) calls.set(key, { ...service, calls: 0, failed: 0 });
    const row = calls.get(key)!;
    row.calls++;
    if (status === "FAILED") row.failed++;
  }
  return [...calls.values()];
};

function periodOf(moment: string, frequency = "MONTHLY"): string {
  if (frequency === "MONTHLY") return moment.slice(0, 7);
  const date = new Date(moment);
  if (frequency === "WEEKLY") date.setUTCDate(date.getUTCDate() - ((date.getUTCDay() + 6) % 7));
  return date.toISOString().slice(0, 10);
}

const declarations = (asked: Asked, user: User) => {
  const isMeant = isOf(asked, user);
  return taxDeclarations.filter(({ party }) => isMeant(party.id.value));
};

/** What each report holds, by its code. */
export const contents: Record<string, Content> = {
  A1: (asked, user) => {
    const isMeant = isOf(asked, user);
    return users
      .filter((made) => is(enterpriseRoleOf[made.segment], asked.userType) && isMeant(made.party.id.value) && during(asked, made.createdOn))
      .map(({ userName, firstName, lastName, segment, party, createdOn, lastLoginTime }) => ({
        createdOn,
        userName,
        name: `${firstName} ${lastName}`,
        userType: userTypeOf(enterpriseRoleOf[segment]),
        partyId: party.id.value,
        partyName: party.personalDetails.fullName,
        lastLoginTime,
      }));
  },
  A2: ({ childRole = "" }) => {
    const role = one(applicationRoles, childRole, "applicationRoleId");
    return policyOf(role).accessTransactionMapDTO.flatMap(({ accessPoint, entitlementIds }) =>
      entitlementIds.map((id) => {
        const [resource = "", action] = id.split("_");
        const task = tasks.find((one) => one.id === resource.replaceAll("-", "_"));
        const touchPoint = accessPoints.find((one) => one.id === accessPoint)?.description;
        return { role: role.applicationRoleName, touchPoint, resource: task?.name ?? resource, action };
      }),
    );
  },
  A3: (asked) =>
    wallets
      .filter(isHolder(asked))
      .filter(({ kycStatus, openedOn }) => is(kycStatus, asked.kycStatus) && during(asked, openedOn))
      .map((wallet) => ({ ...holderOf(wallet), kycStatus: kycStatuses[wallet.kycStatus], openedOn: wallet.openedOn })),
  A4: (asked) =>
    wallets.filter(({ openedOn }) => during(asked, openedOn)).map((wallet) => ({ openedOn: wallet.openedOn, ...holderOf(wallet) })),
  A6: (asked) =>
    wallets.filter(isHolder(asked)).flatMap((wallet) =>
      wallet.movements
        .filter(({ date, type }) => during(asked, date) && is(type, asked.transactionType))
        .map(({ date, type, description, amount }) => ({
          date,
          ...holderOf(wallet),
          description,
          transactionType: type === "C" ? "Credit" : "Debit",
          amount,
        })),
    ),
  A7: (asked, user) =>
    rules.filter(ofParty(asked, user)).map(({ ruleName, description, ruleType, initiator, workflowDto }) => ({
      ruleName,
      description,
      ruleType: ruleType === "NONFINANCIAL" ? "Non financial" : worded(ruleType),
      initiator: approverOf(initiator),
      workflow: workflowDto?.name ?? "No approval",
    })),
  A8: waiting,
  A9: identifiers,
  A10: beneficiaries,
  A11: uploaders("fileIdentifier"),
  A12: uploaders("userName"),
  A13: groups,
  A14: flows,
  /** What merchants were paid through the bank's payment page and by their codes. */
  A16: (asked) =>
    payments
      .filter(({ transactionType }) => transactionType === "QRCODE" || transactionType === "MERCHANT")
      .map((payment) => {
        const request = handedPayments.find(({ bankRefNo }) => bankRefNo === payment.referenceNumber);
        const merchant = merchants.find(({ merchantDescription }) => merchantDescription === payment.payeeAccountName);
        return { payment, request, merchantCode: request?.merchantCode ?? merchant?.merchantCode };
      })
      .filter(
        ({ payment, merchantCode }) =>
          during(asked, payment.valueDate) && is(merchantCode, asked.merchantCode) && holds(payment.debitAccountId.value, asked.account),
      )
      .map(({ payment, request, merchantCode }) => {
        const { paymentId, referenceNumber, amount, status, debitAccountId, creditAccountId, valueDate } = payment;
        const isPaid = status === "COM";
        return {
          "Payment Reference Number": request?.paymentId ?? paymentId,
          "Bank Reference Number": referenceNumber,
          "Total Transaction Amount": amount,
          Status: isPaid ? "SUCCESS" : status,
          "Amount 1": request?.txnAmt ?? amount,
          "Account 1": debitAccountId,
          "Amount 2": chargeOf(amount, request),
          "Account 2": request ? debitAccountId : "",
          "E-Mitra Time Stamp": request ? momentOf(request.fldDatTimeTxn) : "",
          "Bank Time Stamp": momentOf(request?.paidAt ?? valueDate),
          "Status Desc": isPaid ? "Successful" : "Failed",
          "Merchant Code": merchantCode ?? "",
          "Client Code": request?.freeFieldList.find(({ reqFieldName }) => reqFieldName === "fldClientCode")?.value ?? "",
          "Merchant Account Number": creditAccountId?.value ?? "",
          "Merchant Reference Number": request?.merchRefNbr ?? "",
          "Transaction Date": valueDate,
          Amount: request?.txnAmt ?? amount,
          "Service Charge": chargeOf(amount, request),
          "Reply Message": isPaid ? "Paid" : "",
        };
      }),
  A17: (asked) =>
    billers.filter(isBiller(asked)).flatMap((biller) =>
      billsOf(asked, biller).map(({ paymentDate, referenceNumber, billerName, partyId, billAmount, paymentStatus, paymentType }) => ({
        paymentDate,
        referenceNumber,
        billerId: biller.id,
        billerName,
        partyId,
        billAmount,
        paymentType: billSources[paymentType],
        paymentStatus: billStates[paymentStatus],
      })),
    ),
  /** What each biller should have received. */
  A18: (asked) =>
    billers.filter(isBiller(asked)).map((biller) => {
      const bills = billsOf(asked, biller);
      const paid = bills.filter(({ paymentStatus }) => paymentStatus === "COM");
      const amount = paid.reduce((sum, { billAmount }) => sum + billAmount.amount, 0);
      return {
        billerId: biller.id,
        billerName: biller.name,
        accountNumber: biller.accountNumber,
        paid: paid.length,
        paidAmount: { amount, currency: biller.currency },
        open: bills.filter(({ paymentStatus }) => ["SNT", "PND", "TOT"].includes(paymentStatus)).length,
        failed: bills.filter(({ paymentStatus }) => paymentStatus === "ERR").length,
      };
    }),
  A19: (asked) =>
    registeredBillers
      .filter(({ billerId, registeredOn }) => isBiller(asked)(one(billers, billerId)) && during(asked, registeredOn))
      .map(({ registeredOn, billerId, billerNickName, partyId, customerName, registrationStatus, autopay }) => ({
        registeredOn,
        billerId,
        billerName: one(billers, billerId).name,
        billerNickName,
        partyId,
        customerName,
        registrationStatus: worded(registrationStatus),
        autopay: autopay ? "Yes" : "No",
      })),
  A20: (asked) =>
    wallets
      .filter(isHolder(asked))
      .filter(({ lastUsed }) => during(asked, lastUsed))
      .map((wallet) => ({
        ...holderOf(wallet),
        lastUsed: wallet.lastUsed,
        transactions: wallet.movements.filter(({ date }) => during(asked, date)).length,
      })),
  A21: (asked) => {
    const meant = users.filter(({ segment, createdOn }) => is(enterpriseRoleOf[segment], asked.userType) && during(asked, createdOn));
    const chosen = segments.filter(({ code, enterpriseRole }) => is(code, asked.userSegments) && is(enterpriseRole, asked.userType));
    return chosen.flatMap(({ code, name, enterpriseRole }): object[] => {
      const members = meant.filter((user) => segmentOf(user) === code);
      const segment = { userType: userTypeOf(enterpriseRole), segment: name };
      if (asked.reportType !== "DETAILED") return [{ ...segment, users: members.length }];
      return members.map(({ userName, firstName, lastName, createdOn }) => ({
        ...segment,
        userName,
        name: `${firstName} ${lastName}`,
        createdOn,
      }));
    });
  },
  A22: consumption,
  A23: (asked, user) =>
    declarations(asked, user)
      .filter(({ formType, submittedOn }) => submittedOn && is(formType, asked.formType) && during(asked, submittedOn))
      .map(({ party, formType, submittedOn, taxResidence }) => ({
        submittedOn,
        partyId: party.id.value,
        partyName: party.personalDetails.fullName,
        formType: worded(formType),
        taxResidence: taxResidence && countryNames.of(taxResidence),
      })),
  A24: (asked, user) =>
    declarations(asked, user)
      .filter(({ status, requestedOn }) => is(status, asked.status) && during(asked, requestedOn))
      .map(({ party, formType, status, requestedOn, submittedOn }) => ({
        requestedOn,
        partyId: party.id.value,
        partyName: party.personalDetails.fullName,
        formType: worded(formType),
        status: worded(status),
        submittedOn,
      })),
  C1: flows,
  C2: waiting,
  C3: identifiers,
  C4: beneficiaries,
  C6: uploaders("userName"),
  C7: groups,
  U1: waiting,
  U2: beneficiaries,
  U3: balances,
  U4: movements,
};
