/*
 * Takes orders for cheque books and moves them from Requested through Dispatched to Delivered.
 * Both order routes end in order, which adds to the stored requests; the daily job advances them,
 * and the status route reads them. The cheques themselves are issued only when a book is
 * delivered.
 */
import type { ChequeBookRequest } from "@/records/cheques";
import { type Account, accountOf, accounts } from "../data/accounts";
import { day } from "../data/dates";
import { daily, today } from "../server/clock";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { issueBook } from "./data/cheques";

interface BookRequest extends ChequeBookRequest {
  accountNo: string;
  books?: number;
}

const requests = stored((): BookRequest[] => [
  {
    accountNo: "100100004121",
    requestDate: day(-40),
    noOfChequeLeaves: "20",
    chqStatus: "Delivered",
    courierName: "City Courier",
    trackingId: "CC40417",
  },
]);

/** The courier who delivers cheque books. A book is dispatched on the day after its request, and delivered on the next. */
const courierName = "City Courier";

daily(() => {
  // The status is read once and the branches exclude each other, so a run moves a request by one
  // step at most. The strict comparison leaves a request made today waiting.
  for (const request of requests) {
    const { accountNo, requestDate, noOfChequeLeaves, books = 1, chqStatus } = request;
    if (chqStatus === "Dispatched") {
      // Two books of 50 leaves issue 100 cheques. The status changes only after that, so a failure
      // here leaves the request Dispatched, and once Delivered it isn't issued again.
      issueBook(findOrRefuse(accounts, accountNo).id, Number(noOfChequeLeaves) * books);
      request.chqStatus = "Delivered";
    } else if (chqStatus === "Requested" && requestDate.slice(0, 10) < today())
      Object.assign(request, { chqStatus: "Dispatched", courierName, trackingId: `CC${digits(5)}` });
  }
});

/**
 * The const assertion keeps the literal types from which Shaped derives the body that order
 * receives.
 */
const takes = {
  accountId: "id",
  /** Missing if there is only one size to choose. */
  "noOfChequeLeaves?": "text",
  "noOfChequeBooks?": "text",
  "personalizedTitle?": "text",
  currency: "text",
  chequeBookTypeList: listOf({ "stockCode?": "text", "stockCurrency?": "text", "stockDescription?": "text" }),
  chequeDeliveryDetailsDTO: {
    "deliveryOption?": oneOf("ACC", "BRN", "OTH"),
    "addressType?": "text",
    "branchCode?": "text",
    "address?": "record",
  },
} as const;

function order(
  { id, currencyCode }: Account,
  { noOfChequeLeaves = "20", noOfChequeBooks, chequeBookTypeList }: Shaped<typeof takes>,
): void {
  // Entries without a stock code aren't checked. One with a code but no currency is refused.
  if (chequeBookTypeList.some(({ stockCode, stockCurrency }) => stockCode && stockCurrency !== currencyCode))
    refuse("PERN_CHB_0001", "This kind of cheque book isn't in the account's currency.");
  // A missing, empty or zero number of books counts as one.
  requests.push({
    accountNo: id.value,
    requestDate: day(0),
    noOfChequeLeaves,
    books: Number(noOfChequeBooks) || 1,
    chqStatus: "Requested",
  });
}

/** The numbers of leaves that a cheque book can have, by account type. */
const sizes = { SB: ["20", "50"], CA: ["50", "100"], OD: ["100"], NR: ["20"], NO: ["20"], NA: ["20"] };
/**
 * Joins type and size into a code: SB with 20 and 50 leaves gives SB20 and SB50.
 */
const bookCodes = Object.entries(sizes).flatMap(([accType, leaves]) =>
  leaves.map((chqLeaves) => ({ accType, chqLeaves, bookCode: `${accType}${chqLeaves}` })),
);

export default [
  task("CH_N_CBR", "Cheque Book Request", [
    post("accounts/demandDeposit/{accountId}/chequeBooks", takes, ({ user, accountId, body }) =>
      order(accountOf(user, accountId, "CSA"), body),
    ),
    post("cz/v1/chequeBook/request", { ...takes, bookCode: "text" }, ({ user, body }) => {
      const size = findOrRefuse(bookCodes, body.bookCode, "bookCode");
      // The number of leaves must be given here, since a missing one never matches. The default of
      // 20 in order helps only the other route.
      if (size.chqLeaves !== body.noOfChequeLeaves) refuse("PERN_CHB_0002", say`A book ${size.bookCode} has ${size.chqLeaves} leaves.`);
      order(accountOf(user, body.accountId.value, "CSA"), body);
    }),
  ]),
  get("cz/v1/chequeBook/bookcode", { bookCodeList: bookCodes }),
  get("cz/v1/chequeBook/status?accountNo={accountNo}", ({ user, accountNo }) => {
    const { id } = accountOf(user, accountNo, "CSA");
    // The requests are matched by id.value, the form in which order stores the account. The number
    // of books stays internal.
    return { chequeBookRequests: requests.filter(({ accountNo }) => accountNo === id.value).map(({ books, ...request }) => request) };
  }),
  enumeration("chequeBookType", { P: "Personalised", N: "Non-personalised" }),
  enumeration("chequeBookLeaves", { 20: "20", 50: "50", 100: "100" }),
];
