/*
 * Checks how a reading, `Loaded` and a surrounding form work together: while a needed value is
 * loading the form waits, after a failure it leads to the retry button, and once the value is
 * there it can be sent. Later tests cover reads that overtake one another and the messages they
 * leave. Several tests hold responses back, by keeping a promise's `resolve` or with `bank.hold`,
 * to decide when and in what order they arrive.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import type { ReactNode } from "react";
import { expect, test, vi } from "vitest";
import { type Reading, reading } from "@/base-models/calls/reading";
import { messages, showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { baseService, leavePage, pendingCalls } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { Loaded } from "./loaded";

interface Answer {
  accounts?: { id: { displayValue: string } }[];
}

/** Shows a form that needs the value of a reading. */
function showForm<Args extends unknown[]>(needed: Reading<string, Args>, children = (text: string): ReactNode => text) {
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <Loaded reading={needed} needed>
        {children}
      </Loaded>
    </FormPage>,
  );
  return onSubmit;
}

test.each([
  ["a gateway's error message", '{"code":"504","message":"Timeout"}'],
  ["something else", '{"status":{"result":"SUCCESSFUL"}}'],
])("a response with %s isn't taken for an empty list, and can be requested again", async (_, instead) => {
  signIn("retail");
  const accounts = reading(async () => {
    const answer: Answer = await baseService.fetch({ url: "accounts/demandDeposit" });
    // The first reader turns a missing list into an empty one, so only an error noticed before
    // this line keeps "No accounts" from being shown. The second passes on `undefined`, which has
    // to count as a failure too.
    return instead.includes("504") ? (answer.accounts ?? []) : answer.accounts;
  });
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async () => new Response(instead));
  show(<Loaded reading={accounts}>{(all) => (all.length ? all.map(({ id }) => id.displayValue).join() : "No accounts")}</Loaded>);
  accounts.read();
  await screen.findByRole("button", { name: "Try again" });
  expect(screen.queryByText("No accounts")).toBeNull();
  vi.stubGlobal("fetch", fetch);
  await press("Try again");
  await waitFor(() => expect(screen.getByText(/4121/)).toBeVisible());
});

test("a form that needs data which is still loading is sent once that is there", async () => {
  const arrive: ((text: string) => void)[] = [];
  // Each read adds its `resolve` to `arrive`, so index 0 belongs to the terms and 1 to the fees.
  const awaited = () => reading(() => new Promise<string>((resolve) => arrive.push(resolve)));
  const [terms, fees] = [awaited(), awaited()];
  terms.read();
  fees.read();
  const onSubmit = showForm(terms, () => (
    <Loaded reading={fees} needed>
      {(text) => text}
    </Loaded>
  ));
  await press("Submit");
  arrive[0]!("Our terms"); // they contain something that also has to load
  // Gives a premature submission the time to happen. Without this pause, the next check could pass
  // merely because nothing had run yet.
  await new Promise((resolve) => setTimeout(resolve));
  expect(onSubmit).not.toHaveBeenCalled();
  arrive[1]!("Our fees");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("a form isn't sent if the user leaves before its data has loaded", async () => {
  const terms = reading(() => new Promise<string>(() => {}));
  terms.read();
  const onSubmit = showForm(terms);
  await press("Submit");
  cleanup();
  await new Promise((resolve) => setTimeout(resolve));
  expect(onSubmit).not.toHaveBeenCalled();
});

test("sending a form whose data couldn't be read leads to the button that reads it again", async () => {
  const answers = [Promise.reject(new FailedCall(500)), Promise.resolve("Our terms")];
  const terms = reading(() => answers.shift()!);
  const onSubmit = showForm(terms);
  // The failing read is awaited without a `catch`, so `read` must resolve even then. The failure
  // shows only in the reading's state.
  await terms.read();
  await press("Submit");
  const again = screen.getByRole("button", { name: "Try again" });
  await waitFor(() => expect(again).toHaveFocus());
  expect(onSubmit).not.toHaveBeenCalled();
  await press("Try again");
  await screen.findByText("Our terms");
  // The check that refused the first attempt left the form along with the error, so nothing holds
  // back this one.
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("the value for earlier arguments disappears, and a form waits for the new one, also if the same is read again", async () => {
  const arrive: ((text: string) => void)[] = [];
  const terms = reading((deposit: string) => new Promise<string>((resolve) => arrive.push((text) => resolve(`${deposit}: ${text}`))));
  const onSubmit = showForm(terms);
  terms.read("4122");
  arrive[0]!("50,000");
  await screen.findByText("4122: 50,000");
  terms.read("4123");
  await waitFor(() => expect(screen.queryByText("4122: 50,000")).toBeNull());
  await press("Submit");
  arrive[1]!("80,000");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  // The arguments are the same as before, so the old value stays visible, unlike after the change
  // from 4122 to 4123. The form still waits, as `Loaded` goes by `busy` and not by whether there
  // is a value.
  terms.read("4123");
  expect(screen.getByText("4123: 80,000")).toBeVisible();
  await press("Submit");
  expect(onSubmit).toHaveBeenCalledOnce();
  arrive[2]!("81,000");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(2));
});

test("an overtaken response changes nothing and shows no error, and its caller waits for the latest one", async () => {
  signIn("retail");
  const onAnswer = vi.fn();
  const found = reading(
    (url: string) => baseService.fetch({ url }),
    (_, [url]) => onAnswer(url),
  );
  const refuse = bank.hold("GET parties/none/addresses");
  const answer = bank.hold("GET accounts/demandDeposit");
  const earlier = found.read("parties/none/addresses");
  found.read("accounts/demandDeposit");
  refuse();
  // One call left means that the refused one has ended while the latest is still held, so the
  // overtaken response is certain to come first.
  await waitFor(() => expect(pendingCalls.get()).toBe(1));
  answer();
  await earlier;
  expect(found).toMatchObject({ busy: false, failed: false, value: { accounts: expect.anything() } });
  expect(onAnswer.mock.calls).toEqual([["accounts/demandDeposit"]]);
  expect(messages).toHaveLength(0);
});

test.each([
  ["has left the page", () => leavePage()],
  ["requests something else", (found: Reading<Answer, [string]>) => found.read("accounts")],
])("a user who %s sees no error about an earlier read, at whatever point it was", async (_, goOn) => {
  // The reader makes two requests, the second of which the bank refuses. The user goes on during
  // the first in one round and during the second in the other, and neither may lead to a message.
  for (const during of ["accounts/demandDeposit", "parties/none/addresses"]) {
    bank.reset();
    signIn("retail");
    const ended = vi.fn();
    const found = reading(async (url: string): Promise<Answer> => {
      await baseService.fetch({ url: "accounts/demandDeposit" });
      return baseService.fetch<Answer>({ url }).finally(() => ended(url));
    });
    const answer = bank.hold(`GET ${during}`);
    found.read("parties/none/addresses");
    await waitFor(() => expect(bank.sent(`GET ${during}`)).toHaveLength(1));
    await goOn(found);
    answer();
    // An error could still appear until the abandoned read has ended, so checking the messages
    // sooner would prove nothing.
    await waitFor(() => expect(ended).toHaveBeenCalledWith("parties/none/addresses"));
    expect(messages).toHaveLength(0);
  }
});

test("a new read closes the messages about the previous one, and no others", async () => {
  signIn("retail");
  const found = reading(
    (url: string) => baseService.fetch({ url }),
    (_, [url]) => url.endsWith("demandDeposit") && showMessages(null, ["Only deposits"]),
  );
  showMessages(null, ["Another matter"]);
  const said = () => messages.map(({ detail }) => detail);
  await found.read("parties/none/addresses");
  expect(said()).toEqual(["Another matter", expect.any(String)]);
  await found.read("accounts/demandDeposit");
  expect(said()).toEqual(["Another matter", "Only deposits"]);
  // Clearing the reading must not leave its message behind: "Only deposits" still has to be gone
  // after the next read.
  found.clear();
  await found.read("accounts");
  expect(said()).toEqual(["Another matter"]);
});

test("`readValue` waits until a failed read has been repeated successfully", async () => {
  signIn("retail");
  bank.fail("GET accounts/demandDeposit");
  const accounts = reading((): Promise<Answer> => baseService.fetch({ url: "accounts/demandDeposit" }));
  show(<Loaded reading={accounts}>{() => "Accounts"}</Loaded>);
  // Nothing has been read yet, so `readValue` itself starts the request. Its promise has to stay
  // pending through the failure, as a rejection would make the last line throw.
  const first = accounts.readValue().then((answer) => answer.accounts?.length);
  await press("Try again");
  expect(await first).toBeGreaterThan(0);
});

test("a response that lacks something that is shown can be requested again", async () => {
  const logged = vi.spyOn(console, "error").mockImplementation(() => {});
  // The first answer has no `accounts`, so `join` throws while the content is built. `Loaded`
  // catches that, logs it and offers the retry.
  const answers = [{}, { accounts: ["4121"] }];
  const accounts = reading(async () => answers.shift() as { accounts: string[] });
  show(<Loaded reading={accounts}>{({ accounts }) => accounts.join()}</Loaded>);
  accounts.read();
  await press("Try again");
  expect(await screen.findByText("4121")).toBeVisible();
  expect(logged).toHaveBeenCalled();
});
