/*
 * Serves the routes with which companies list, send, change and decide on invoices, keep invoice
 * templates and request loans against invoices. Handlers look up the stored invoice through the
 * user, check which side the user is on, and change the object in place; toInvoice makes the
 * version that is returned. An invoice starts as RAISED, and it can be changed or decided on only
 * in that state. The routes wrapped in task also describe their request, with an amount and a
 * name, for the lists of approvers.
 */
import { compare } from "@/base-models/money";
import type { Invoice, NewInvoice } from "@/records/supply-chain";
import { localCurrency } from "../data/market";
import { fullNameOf, type User } from "../data/users";
import { today } from "../server/clock";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, recordOf } from "../server/shape";
import { stored } from "../server/state";
import { accept, checkFinance, financesOf, lend, toFinance } from "./data/finances";
import {
  groupsOf,
  invoiceOf,
  invoices,
  invoicesOf,
  outstandingOf,
  paymentOf,
  type StoredInvoice,
  sideOf,
  statusOf,
  toInvoice,
  totalOf,
} from "./data/invoices";
import { checkTask, programOf } from "./data/programs";
import { checked, invoice, raise, toNumber } from "./data/raising";

const partyOf = (user: User) => user.party.id.value;

/**
 * Only the first invoice in the list is used. An empty list is refused.
 */
const theOne = ({ invoiceList: [first] }: { invoiceList: NewInvoice[] }) =>
  first ?? refuse("PERN_SCF_0037", "There is no invoice in the request.");

/** The total that the buyer owes. Approvers see it in their lists. */
const worth = (body: NewInvoice) => {
  // Percentages that the request leaves out count as 0, so the total is then the plain amount.
  const [amount, discountPercentage, taxPercentage] = [body.amount, body.discountPercentage, body.taxPercentage].map(toNumber);
  return { amount: totalOf({ amount: amount!, discountPercentage, taxPercentage, currency: body.currency }), currency: body.currency };
};

/**
 * The statuses that a user can set. RAISED isn't among them, so a request can't take a decision
 * back.
 */
const decisions = ["ACCEPTED", "REJECTED", "CANCELLED"] as const;

/**
 * Depends on the order of the stored invoices: the second one supplies the fields that the
 * template below doesn't set itself.
 */
const shirts = toInvoice(invoices[1]!);

/** Templates for invoices. All users of a company can use them. */
const templates = stored(
  (): { templateId: string; partyId: string; createdBy: string; lastUpdated: string; invoiceList: NewInvoice[] }[] => [
    {
      templateId: "Monthly shirts",
      partyId: "000900",
      createdBy: "Sunil",
      lastUpdated: today(),
      invoiceList: [
        {
          ...shirts,
          invoiceNumber: "",
          invoiceDate: "",
          invoiceDueDate: "",
          amount: 210_000,
          taxPercentage: 5,
        },
      ],
    },
  ],
);
/**
 * partyId serves to pick the company's templates and is left out of what is returned.
 */
const templatesOf = (user: User) =>
  templates.filter(({ partyId }) => partyId === partyOf(user)).map(({ partyId: _, ...template }) => template);

/**
 * Refuses an invoice that contains the name of its program. It has to be sent as the bank returns it, and that only has the program's code.
 */
const checkOwn = (invoice: object) => {
  // Tests for the key and not its value, so even an undefined programName is refused.
  if ("programName" in invoice) refuse("PERN_SCF_0067", "An invoice has no programName.");
};

export default by(
  ["CORP"],
  [
    get("ext/v1/invoices", ({ user, query }) => {
      const party = partyOf(user);
      const currency = query.get("localCurrency") || localCurrency();
      // Makes the two tests for a range over one figure. Query values are text and have to be
      // converted, and both ends are included: a range from 100 to 200 keeps invoices of exactly
      // 100 and 200.
      const between = (figure: (one: StoredInvoice) => number) => ({
        from: (one: StoredInvoice, least: string) => figure(one) >= Number(least),
        to: (one: StoredInvoice, most: string) => figure(one) <= Number(most),
      });
      const [amount, open, paid] = [between((one) => one.amount ?? 0), between(outstandingOf), between((one) => one.paid)];
      // The object holds the tests that take more than comparing a field of the same name, mostly
      // because the figure or status is worked out from the invoice.
      const found = where(invoicesOf(user), query, "currency", "programCode", "buyerId", "supplierId", {
        role: (one, wanted) => sideOf(one, party) === wanted,
        // Finds part of either number, in upper or lower case, so one search box can serve both.
        invoiceRefNo: ({ invoiceRefNo, invoiceNumber }, text) =>
          [invoiceRefNo, invoiceNumber].some((number) => number.toLowerCase().includes(text.toLowerCase())),
        invoiceStatus: (one, status) => statusOf(one) === status,
        paymentStatus: (one, status) => paymentOf(one) === status,
        // An invoice doesn't say which of its parties is the anchor, so this and the next test
        // accept the other party on either side.
        spokeId: ({ supplierId, buyerId }, other) => [supplierId, buyerId].includes(other),
        anchorId: ({ supplierId, buyerId }, other) => [supplierId, buyerId].includes(other),
        invoiceAmountFrom: amount.from,
        invoiceAmountTo: amount.to,
        outstandingAmountFrom: open.from,
        outstandingAmountTo: open.to,
        paidAmountFrom: paid.from,
        paidAmountTo: paid.to,
        invoiceDueDateFrom: ({ invoiceDueDate }, from) => invoiceDueDate >= from,
        invoiceDueDateTo: ({ invoiceDueDate }, to) => invoiceDueDate <= to,
      });
      // map has already made a new array, so sorting it leaves the order of found alone, which
      // groupsOf uses below.
      const invoiceList = found.map((one) => toInvoice(one, currency)).sort((a, b) => a.invoiceDueDate.localeCompare(b.invoiceDueDate));
      // Requests with a media parameter get flat rows. The program's name is looked up for each,
      // as the invoice carries just the code.
      if (query.has("media"))
        return {
          invoices: invoiceList.map(({ invoiceNumber, supplierName, buyerName, programCode, amount, ...one }) => ({
            invoiceNumber,
            supplierName,
            buyerName,
            programName: programOf(user, programCode).programName,
            amount: { amount, currency: one.currency },
            dueDate: one.invoiceDueDate,
            status: one.invoiceStatus,
            payment: one.paymentStatus,
          })),
        };
      // The groups are made from the filtered invoices, so they cover the same ones as the list.
      const programWiseGrouping = query.get("detailed") === "true" ? groupsOf(party, found, currency) : undefined;
      return { jsonNode: { invoiceList, programWiseGrouping } };
    }),
    get("ext/v1/invoice?invoiceRefNo={invoiceRefNo}", ({ user, invoiceRefNo, query }) => {
      const one = invoiceOf(user, invoiceRefNo);
      const role = query.get("role");
      // If the user is on the other side of the invoice than the role asked for, the answer is
      // "not found" and not "forbidden".
      if (role && sideOf(one, partyOf(user)) !== role) refuse("PERN_SCF_0020", say`You have no invoice "${invoiceRefNo}".`, 404);
      if (!query.has("media")) return { jsonNode: { invoiceList: [toInvoice(one)] } };
      const { invoiceNumber, supplierName, buyerName, totalInvoiceAmount, currency, invoiceDate, invoiceDueDate } = toInvoice(one);
      return { invoiceNumber, supplierName, buyerName, amount: { amount: totalInvoiceAmount, currency }, invoiceDate, invoiceDueDate };
    }),
    task(
      "SCFI_AF_CI",
      "Create Invoice",
      post("ext/v1/invoice", { invoiceList: listOf(invoice) }, ({ user, body }) => {
        const { invoiceRefNo } = raise(user, theOne(body));
        return { jsonNode: { invoiceList: [{ invoiceRefNo }] } };
      }),
      {
        // The path uses the supplier's own number, because the bank's reference doesn't exist
        // until raise has run.
        single: ({ body }) => `ext/v1/invoice?invoiceNumber=${theOne(body).invoiceNumber}`,
        // creditAccountName holds the invoice's number here, not the name of an account.
        lists: ({ body }) => ({ amount: worth(theOne(body)), creditAccountName: theOne(body).invoiceNumber }),
      },
    ),
    task(
      "SCFI_AF_UI",
      "Update Invoice",
      put("ext/v1/invoice/{invoiceRefNo}", invoice, ({ user, invoiceRefNo, body }) => {
        const one = invoiceOf(user, invoiceRefNo);
        if (sideOf(one, partyOf(user)) !== "S") refuse("PERN_SCF_0038", "Only the supplier can change an invoice.", 403);
        if (one.decision !== "RAISED") refuse("PERN_SCF_0039", "This invoice has been accepted or rejected, and can no longer be changed.");
        // Commodities without a code are left out first, so several of them can stand in one
        // invoice. The codes X, Y and X make three entries but a set of two, which is refused.
        // This has to be tested on the request, as checked drops the codes.
        const codes = (body.invoiceCommodityGridList ?? []).map(({ commodityCode }) => commodityCode).filter(Boolean);
        if (new Set(codes).size < codes.length) refuse("PERN_SCF_0068", "This invoice lists a commodity twice.");
        // checked finishes before anything is copied, so a refused change leaves the invoice as it
        // was. Its result has no reference, decision, paid or financed, so those keep their
        // values.
        Object.assign(one, checked(user, body, one));
        return { jsonNode: { invoiceRefNo } };
      }),
      {
        lists: ({ invoiceRefNo, body }) => ({ amount: worth(body), creditAccountName: invoiceRefNo }),
      },
    ),
    task(
      "SCFI_M_UIS",
      "Update Invoice Status",
      put("ext/v1/invoice/{invoiceNo}/status", recordOf<Partial<Invoice>>(), ({ user, invoiceNo, query, body }) => {
        checkOwn(body);
        const one = invoiceOf(user, invoiceNo);
        const wanted = query.get("invoiceStatus");
        // A missing parameter matches none of the decisions and is refused like an unknown one.
        const decision = decisions.find((status) => status === wanted) ?? refuse("PERN_SCF_0040", "An invoice can't be given this status.");
        // Cancelling belongs to the supplier; accepting and rejecting belong to the buyer.
        if (sideOf(one, partyOf(user)) !== (decision === "CANCELLED" ? "S" : "B"))
          refuse(
            "PERN_SCF_0041",
            decision === "CANCELLED" ? "Only the supplier can cancel an invoice." : "Only the buyer can accept or reject an invoice.",
            403,
          );
        // A decision is final. Without this line an accepted invoice could still be rejected or
        // cancelled.
        if (one.decision !== "RAISED") refuse("PERN_SCF_0042", say`This invoice is already ${one.decision.toLowerCase()}.`);
        // Has an effect only if the user's company is the anchor of the program, since checkTask
        // lets the users of other parties through.
        checkTask(user, programOf(user, one.programCode), "SCFI_M_UIS");
        // The request contains an invoice, of which only the amount and the due date that the buyer agrees to are used.
        const { acceptanceAmount, invoiceDueDate = one.invoiceDueDate } = body;
        // A request without an amount raises no objection, and one without a due date gets the
        // stored date. If the buyer agreed to 1,000 and the supplier has since raised the
        // outstanding amount to 1,050, the two differ.
        const isOther = acceptanceAmount != null && compare(acceptanceAmount, outstandingOf(one), one.currency) !== 0;
        // Matters for acceptance alone: a buyer can reject an invoice, and a supplier can cancel
        // it, whatever amount the request names.
        if (decision === "ACCEPTED" && (isOther || invoiceDueDate !== one.invoiceDueDate))
          refuse("PERN_SCF_0043", "The supplier has changed this invoice. Please check it again.");
        const remarks = query.get("remarks") || undefined;
        if (decision === "ACCEPTED") accept(one, remarks);
        else Object.assign(one, { decision, decidedOn: today(), remarks });
      }),
      {
        single: "ext/v1/invoice/{invoiceNo}",
        lists: ({ user, invoiceNo }) => {
          // The request needn't contain any amount, so the figures come from the stored invoice.
          const one = invoiceOf(user as User, invoiceNo);
          return { amount: { amount: totalOf(one), currency: one.currency }, creditAccountName: one.invoiceNumber };
        },
      },
    ),

    get("invoiceTemplate", ({ user }) => ({ invoicetemplatedtos: templatesOf(user) })),
    get("invoiceTemplate/{templateId}", ({ user, templateId }) => ({
      invoiceTemplateDTO:
        templatesOf(user).find((one) => one.templateId === templateId) ??
        refuse("PERN_SCF_0050", say`There is no template "${templateId}".`, 404),
    })),
    post("invoiceTemplate", { templateId: "text", invoiceList: listOf(recordOf<NewInvoice>()) }, ({ user, body }) => {
      // Names are compared within the company, so two companies can use the same one.
      if (templatesOf(user).some(({ templateId }) => templateId === body.templateId))
        refuse("PERN_SCF_0051", "Template Name is unavailable");
      // The owner and the author are written after the body, so they replace fields of the same
      // name in the request.
      templates.push({ ...body, partyId: partyOf(user), createdBy: fullNameOf(user), lastUpdated: today() });
    }),

    get("ext/v1/finances", ({ user, query }) => ({
      jsonNode: {
        // Loans that the bank's staff haven't authorised yet are only returned if the query asks for them.
        data: where(financesOf(user), query, "financeRefNo")
          .filter(({ isAuthorized }) => isAuthorized === ((query.get("txnStatus") || "Auth") === "Auth"))
          .map(toFinance),
      },
    })),
    task(
      "SCFF_AF_RF",
      "Request Finance",
      post(
        "ext/v1/finance",
        {
          invoiceList: listOf(recordOf<Invoice>("invoiceRefNo")),
          disbursementCcy: "text",
          "maxFinancePercentage?": "number",
          financeAmt: "number",
        },
        ({ user, body }) => {
          body.invoiceList.forEach(checkOwn);
          // An invoice that is listed twice counts once. Each one is looked up for the user, so
          // that the loan is made on stored invoices and not on what the request says of them.
          const wanted = [...new Set(body.invoiceList.map(({ invoiceRefNo }) => invoiceRefNo))].map((number) => invoiceOf(user, number));
          // Has to come before lend, so that a refused request makes no loan.
          checkFinance(user, wanted, body.financeAmt);
          const { financeRefNo } = lend(partyOf(user), wanted, body.financeAmt, body.disbursementCcy);
          return { jsonNode: { financeRefNo } };
        },
      ),
      {
        single: ({ body }) => (body.invoiceList as Invoice[]).map(({ invoiceRefNo }) => `ext/v1/finance?invoiceRefNo=${invoiceRefNo}`),
        lists: ({ user, body }) => {
          const numbers = (body.invoiceList as Invoice[]).map(({ invoiceRefNo }) => invoiceRefNo);
          // The amount is shown in the currency of the first invoice, not in the one that the loan
          // is paid out in.
          const { currency } = invoiceOf(user, numbers[0] ?? "");
          return { amount: { amount: body.financeAmt, currency }, creditAccountName: numbers.join(", ") };
        },
      },
    ),
  ],
);
