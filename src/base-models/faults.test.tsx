/*
 * Fills in each payment page up to its confirmation, then replaces `fetch` so that the request
 * that moves the money meets one fault after another. After each fault the page must show its
 * message, and offer "Check Now" only if the bank may have paid. In the last round the bank does
 * pay, but its response is lost. Two counts run along: `sent` for requests that the page has
 * tried, and `moved` for those that the simulated bank has accepted, which must end at 1.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";

/**
 * The second argument is the label of the field. The amount itself is 700 in each flow.
 */
const pay = async (button: string, amount: string) => {
  await enter(amount, "700");
  await press(button);
};

/**
 * Pages that move money: how to fill one in up to its review, the request that moves the money, and the page where the customer can check
 * the outcome. That's empty if the app asks the bank itself.
 */
const flows: [name: string, prepare: () => Promise<void>, call: RegExp, place: string][] = [
  [
    "payments-money-transfer",
    async () => {
      await choose("Transfer To", /^Ravi Menon.*Internal/);
      await pay("Review", "Amount");
    },
    /^PATCH payments\/transfers/,
    "",
  ],
  [
    "manage-bill-payments",
    async () => {
      await press("Pay Water at the farm");
      await choose("Pay From", "4121");
      await pay("Review", "Bill Amount");
    },
    /^POST ebillPayments/,
    "Payment History",
  ],
  [
    "td-topup",
    async () => {
      await choose("TD Account Number", "4131");
      await choose("Source Account", "4122");
      await pay("Review", "Top Up Amount");
    },
    /^POST accounts\/deposit\/.*simulation=false/,
    "Statement",
  ],
  [
    "card-pay",
    async () => {
      await choose("Select Card", "4121");
      await pick("Specify");
      await choose("Source Account", "4121");
      await pay("Pay", "Amount");
    },
    /^PATCH payments\/transfers\/creditCard/,
    "Statement",
  ],
];

const reason = { message: { detail: "The host doesn't answer.", type: "ERROR" } };
/**
 * Arrives with status 200, so only its content tells that the payment was refused. The message has
 * markup, which the page must not show.
 */
const refusedByHost = {
  paramForRU: "ERROR",
  transactionAction: { transactionDTO: { errors: [{ errorMessage: "The <b>host</b> is closed." }] } },
};
/**
 * `fetch` rejects with a TypeError if the network fails, so the page can't know whether the
 * request arrived.
 */
const lost = () => Promise.reject(new TypeError("Failed to fetch"));

/** Faulty responses, with the message for each, and whether the bank may have paid. */
const faults: [answer: () => Response | Promise<Response>, said: string, mayBeDone: boolean][] = [
  [lost, "The bank can't be reached. Please check your connection.", true],
  [() => Response.json(reason, { status: 500 }), "The host doesn't answer.", true],
  [() => new Response("<html>", { status: 500 }), "We can't tell whether your request went through.", true],
  [() => new Response(""), "We can't tell whether your request went through.", true],
  [() => new Response('{"status":{"res'), "We couldn't read the bank's response.", true],
  [() => Response.json({ status: { result: "FAILURE" } }), "Your request was declined.", false],
  [() => Response.json({ status: { result: "FAILURE", message: { detail: "Not today." } } }), "Not today.", false],
  [() => Response.json(refusedByHost), "The host is closed.", false],
];

test.each(flows)("%s reports the outcome of a payment, and pays only once", async (name, prepare, call, place) => {
  await open(name);
  await prepare();
  const confirm = async () => press(/^(Proceed|Confirm)$/);
  await screen.findByRole("button", { name: /^(Proceed|Confirm)$/ });
  const { fetch } = globalThis;
  // Gives "PATCH payments/transfers…", the form that the patterns in `flows` expect from their
  // first character on.
  const addressOf = ([address, init]: Parameters<typeof fetch>) => `${init?.method} ${String(address).replace("/pern/v1/", "")}`;
  const moved = () => bank.calls.filter(({ address, status }) => call.test(address) && status < 300).length;
  // While this is null, the request reaches the simulated bank.
  let answer = lost as (typeof faults)[number][0] | null;
  let sent = 0;
  globalThis.fetch = async (...asked) => {
    // Other requests pass through. A top-up is caught only with simulation=false.
    if (!call.test(addressOf(asked))) return fetch(...asked);
    sent++;
    if (answer) return answer();
    await fetch(...asked);
    return lost();
  };

  for (const [at, [fault, said, mayBeDone]] of faults.entries()) {
    answer = fault;
    await confirm();
    // Rounds 1 to 5 follow a fault that leaves the outcome open, so the page asks first. Rounds 6
    // and 7 follow a clear refusal, and send at once.
    if (at && faults[at - 1]![2]) await press("Yes"); // the user agrees to send it again
    expect(await screen.findByText(said)).toBeVisible();
    await waitFor(() => expect(screen.queryByRole("button", { name: "Check Now" }) !== null).toBe(mayBeDone));
    // One more request per round shows that the page neither repeats a request by itself nor drops
    // a confirmed one.
    expect([sent, moved()]).toEqual([at + 1, 0]);
  }

  answer = null; // now the bank pays, but its response is lost
  await confirm();
  if (!place) {
    expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible(); // the app asks the bank
  } else {
    await screen.findByRole("button", { name: "Check Now" });
    // This only opens the question. Choosing "Check Now" there, instead of "Yes", leaves the
    // payment at one.
    await confirm();
    const question = await screen.findByRole("dialog", { name: "Send Again?" });
    await userEvent.click(within(question).getByRole("button", { name: "Check Now" }));
    expect(await screen.findByRole("heading", { level: 1, name: place })).toBeVisible();
  }
  await waitFor(() => expect(moved()).toBe(1));
});
