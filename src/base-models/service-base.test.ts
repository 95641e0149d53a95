import { cheques } from "@sandbox/accounts/data/cheques";
import { users } from "@sandbox/data/users";
import { waitFor } from "@testing-library/react";
import { autorun } from "mobx";
import { beforeEach, describe, expect, it, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { forgetUser } from "@/base-models/language";
import { mainModel } from "@/framework/view-model/main-model";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, loseAnswer, send, signIn, tell } from "@/test/bank";
import { askAnything } from "@/test/contract";
import { getDate } from "./dates";
import { messages } from "./messages";
import { getInstance } from "./platform";
import { questions } from "./questions";
import type { BatchPart, FailedCall } from "./request";
import { authViewModel, closeAuthScreen, onTFAScreen } from "./second-factor";
import { readTogether, together } from "./service/together";
import { baseService, endReason, fetchOnlyList, fetchOnlyRecord, getFirstTokens, pendingCalls, sessionExpired } from "./service-base";

askAnything();
beforeEach(() => {
  signIn("retail");
  configuration.currentEntity = "";
  vi.restoreAllMocks();
});

const count = (address: string) => bank.calls.filter((call) => call.address === address).length;
const messageTexts = () => messages.map(({ detail }) => detail);
const failure = (call: Promise<unknown>): Promise<FailedCall> =>
  call.then(
    () => Promise.reject(new Error("The call did not fail.")),
    (failed) => failed,
  );

const fetchPreferences = (): Promise<{ colour?: string }> => baseService.fetch({ url: "me/preferences" });
const savePreferences = (colour: string) => baseService.update({ url: "me/preferences", body: { colour } });

const address = (account: string) => `accounts/demandDeposit/${account}/issuedCheques`;
const savings = "100100004121";
const stopOrder = (account = savings) => {
  const { chequeNumber } = cheques.find(({ accountId, status }) => accountId.value === account && status === "N")!;
  return JSON.stringify({ chequeInstructionType: "STOP", startChequeNumber: chequeNumber, reason: "Lost" });
};
const stopCheque = (error?: (failed: FailedCall) => void) => baseService.patch({ url: address(savings), data: stopOrder(), error });

/** Answers every call with this, in the bank's place. */
const answerWith = (answer: () => Response | Promise<Response>) => {
  const fetch = vi.fn<typeof globalThis.fetch>(async () => answer());
  vi.stubGlobal("fetch", fetch);
  baseService.props("nonceEnabled", false);
  return fetch;
};

/** What the bank says of something that it has done. */
const done = { status: { result: "SUCCESSFUL" } };

describe("addresses", () => {
  it.each([
    ["accounts/{id}", { id: "../me?x=1#2" }, "accounts/..%2Fme%3Fx%3D1%232"],
    ["accounts/{id}/transactions", { id: ".." }, "accounts/%252E%252E/transactions"],
    ["limits?period={period}&name={name}", { period: "PER#DAILY", name: "a&b=c/d" }, "limits?period=PER%23DAILY&name=a%26b%3Dc/d"],
    ["limits?name={name}&period={period}", { name: null, period: "." }, "limits?name=&period=."],
  ])("keep each value in its place: %s", async (url, values, address) => {
    const fetch = answerWith(() => Response.json(done));
    await baseService.fetch<object, string>({ url, version: "cz/v1" }, ...([values] as unknown as []));
    expect(fetch.mock.lastCall?.[0]).toBe(`/pern/cz/v1/${address}`);
  });

  it("end with the query, as its record has it", async () => {
    const fetch = answerWith(() => Response.json(done));
    const query = { period: "PER#DAILY", name: null, kind: undefined, roles: ["A&x=1", "B"], none: [], least: 0 };
    await baseService.fetch({ url: "limits/{id}?view=all", query }, { id: "7/1" });
    expect(fetch.mock.lastCall?.[0]).toBe("/pern/v1/limits/7%2F1?view=all&period=PER%23DAILY&name=&roles=A%26x%3D1&roles=B&least=0");
  });

  it("lead to the phone's server; only the bank learns of tokens and of who calls", async () => {
    await fetchPreferences();
    const platform = await getInstance();
    vi.spyOn(platform, "callBehaviour").mockImplementation(((operation: string, headers?: object) =>
      operation === "getServerURL" ? "https://bank" : Object.assign(headers!, { deviceKey: "phone-1" })) as never);
    const fetch = answerWith(() => Response.json(done));
    const sent = () => [...new Headers(fetch.mock.lastCall?.[1]?.headers)].map(([name]) => name.toLowerCase()).sort();
    configuration.currentEntity = "QUMA_BU";
    await baseService.add({ url: "a" });
    expect(fetch.mock.lastCall?.[0]).toBe("https://bank/pern/v1/a");
    expect(sent()).toEqual(["accept-language", "content-type", "devicekey", "x-nonce", "x-target-unit"]);
    await baseService.add({ url: "a", headers: { "X-Target-Unit": "" } });
    expect(sent()).toEqual(["accept-language", "content-type", "devicekey", "x-nonce"]);
    await baseService.add({ url: "https://other/a", apiType: "external" });
    expect(fetch.mock.lastCall?.[0]).toBe("https://other/a");
    expect(sent()).toEqual(["content-type"]);
    await baseService.login("", "", "N");
    expect(fetch.mock.lastCall?.[0]).toBe("https://bank/pern/j_security_check");
  });
});

describe("request tokens", () => {
  it("last for any number of calls at once, whenever the answers come", async () => {
    const release = [bank.hold("GET accounts"), bank.hold("POST session/nonce")];
    const reads = Array.from({ length: 40 }, () => baseService.fetch({ url: "accounts", throttle: false }));
    const writes = Array.from({ length: 40 }, (_, id) => failure(baseService.remove({ url: "contents/{id}" }, { id })));
    for (const letGo of release.reverse()) letGo();
    await Promise.all(reads);
    for (const { status } of await Promise.all(writes)) expect(status).toBe(404); // a call without a good token gets 403
    expect(count("POST session/nonce")).toBeLessThan(10);
  });

  it("hold up no call while there are some left", async () => {
    await fetchPreferences();
    const release = bank.hold("POST session/nonce");
    for (let call = 0; call < 14; call++) await baseService.fetch({ url: "accounts", throttle: false });
    expect(count("POST session/nonce")).toBe(2);
    release();
  });

  it("are still there after a lost connection and an unreadable header", async () => {
    await fetchPreferences();
    const { fetch } = globalThis;
    vi.stubGlobal("fetch", () => Promise.reject(new TypeError("offline")));
    await failure(baseService.fetch({ url: "accounts" }));
    for (const header of ["{", "null", '{"nonce":5}']) {
      vi.stubGlobal("fetch", async () => Response.json(done, { headers: { "x-nonce": header } }));
      await savePreferences("red");
    }
    vi.stubGlobal("fetch", fetch);
    for (let call = 0; call < 20; call++) await savePreferences(`${call}`);
    expect(await fetchPreferences()).toMatchObject({ colour: "19" });
  });
});

describe("reads", () => {
  it("share one call while it is on its way and for five seconds after", async () => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    const success = vi.fn();
    const answers = await Promise.all([fetchPreferences(), baseService.fetch({ url: "me/preferences", success })]);
    expect(answers[1]).toBe(answers[0]);
    expect(success).toHaveBeenCalledExactlyOnceWith(answers[0]);
    vi.advanceTimersByTime(4900);
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(1);

    await baseService.fetch({ url: "me/preferences", throttle: false });
    configuration.currentEntity = "QUMA_BU";
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(3);
    vi.advanceTimersByTime(5000);
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(4);
    vi.useRealTimers();
  });

  it("see what was written meanwhile", async () => {
    await savePreferences("red");
    expect(await fetchPreferences()).toMatchObject({ colour: "red" });
    await savePreferences("blue");
    expect(await fetchPreferences()).toMatchObject({ colour: "blue" });
  });

  it("fail together, and tell once", async () => {
    bank.fail("GET me/preferences", 500, "Closed for today.");
    const [first, second] = await Promise.all([failure(fetchPreferences()), failure(fetchPreferences())]);
    expect(first).toBe(second);
    expect(first).toMatchObject({ status: 500, responseJSON: { message: { detail: "Closed for today." } } });
    expect(messageTexts()).toEqual(["Closed for today."]);
  });

  it("fail for who needs what another may do without", async () => {
    bank.fail("GET me/preferences", 404, "There are none.");
    expect(await baseService.fetch({ url: "me/preferences", mayLack: 404 })).not.toHaveProperty("colour");
    expect(messageTexts()).toEqual([]);
    bank.fail("GET me/preferences", 404, "There are none.");
    expect(await failure(fetchPreferences())).toMatchObject({ status: 404 });
  });

  it("can be checks", async () => {
    const check = (validationError: string | ((answer: { segment: string }) => string)) =>
      baseService.fetch({ url: "me", validationError, showMessage: false });
    await expect(check("unknown")).resolves.toBeUndefined();
    await expect(check(({ segment }) => (segment === "RETAIL" ? "Only for companies" : ""))).rejects.toThrow("Only for companies");
    signIn();
    await expect(check("unknown")).rejects.toThrow("unknown");
  });

  it("know no difference between what a bank leaves out and what it writes as empty", async () => {
    answerWith(() =>
      Response.json({
        payees: null,
        name: "",
        id: { value: null, displayValue: "" },
        limit: { amount: 0, currency: null },
        links: [null, ""],
        none: {},
      }),
    );
    const { payees = [], ...rest }: { payees?: object[] } = await baseService.fetch({ url: "payees" });
    expect(payees).toEqual([]);
    expect(JSON.parse(JSON.stringify(rest))).toEqual({ limit: { amount: 0 }, links: [null, ""], none: {} });
  });

  it("turn the server's escapes back into characters", async () => {
    answerWith(() => Response.json({ payees: [{ name: "O&#39;Neil &amp; S&ouml;hne &lt;b&gt;", city: "Pune" }] }));
    expect(await baseService.fetch({ url: "payees" })).toMatchObject({ payees: [{ name: "O'Neil & Söhne <b>", city: "Pune" }] });
  });

  it("hold no text that turns round what is shown beside it", async () => {
    const names = [
      ["Bank\u202e", "Bank\u202e\u202c"],
      ["Bank&#8238;", "Bank\u202e\u202c"],
      ["\u2069\u202cBank", "Bank"],
      ["<b>Bank\u202e", "<b>Bank\u202e\u202c"],
      ["\u202e\u2067Bank\u202c", "\u202e\u2067Bank\u2069\u202c"],
      ["\u2067\u202bبنك\u2069 1", "\u2067\u202bبنك\u2069 1"],
    ];
    answerWith(() => Response.json({ names: names.map(([sent]) => sent) }));
    expect(await baseService.fetch({ url: "payees" })).toMatchObject({ names: names.map(([, read]) => read) });
  });
});

describe("an answer whose record each bank names in its own way", () => {
  const batch = { batchId: "0017", branch: { id: "1001" } };
  it.each([
    [{ status: {}, links: [{}], batches: [batch] }, [batch]],
    [[batch], [batch]],
    [{ batches: null }, []],
    [{}, []],
  ])("%j is the list %j", async (answer, list) => {
    answerWith(() => Response.json(answer));
    expect(await fetchOnlyList({ url: "pinMailer/getBatchList" })).toEqual(list);
  });
  it.each([[{ status: {}, batchDTO: batch }], [batch]])("%j is one batch", async (answer) => {
    answerWith(() => Response.json(answer));
    expect(await fetchOnlyRecord({ url: "pinMailer/getBatch" })).toMatchObject(batch);
  });
});

describe("writes", () => {
  it("are refused while the same one is on its way", async () => {
    const release = bank.hold("PUT me/preferences");
    const first = savePreferences("red");
    const error = vi.fn();
    const second = await failure(baseService.update({ url: "me/preferences", data: "{}", error }));
    expect(second).toMatchObject({ status: 0, statusText: "abort" });
    expect(messageTexts()).toEqual(["Your last request is still being worked on. Please wait for its result."]);
    expect(error).toHaveBeenCalledExactlyOnceWith(second);
    release();
    expect((await first).getResponseStatus()).toBe(200);
    await savePreferences("blue");
    expect(bank.sent("PUT me/preferences")).toEqual([{ colour: "red" }, { colour: "blue" }]);

    const goOn = bank.hold("POST accounts/deposit"); // figures for what is entered, and at once for what is entered next
    const ask = (amount: number) =>
      baseService.add({ url: "accounts/deposit", headers: { "X-Validate-Only": "Y" }, repeatable: true, body: { amount } });
    const figures = [ask(1), ask(2)].map((call) => failure(call));
    goOn();
    for (const figure of figures) expect(await figure).not.toMatchObject({ statusText: "abort" });

    const form = new FormData();
    form.set("file", new File(["a"], "a.txt"));
    const upload = baseService.uploadFile({ url: "contents", formData: form });
    expect(await failure(baseService.uploadFile({ url: "contents", formData: form }))).toMatchObject({ statusText: "abort" });
    await upload;
  });

  const lost = () => Promise.reject(new TypeError());
  const pay = (id: string) => baseService.patch({ url: "payments/{id}", data: "{}" }, { id });
  const payInBatch = (id: string) =>
    baseService.batch({ url: "batch" }, {}, { batchDetailRequestList: [{ methodType: "PATCH", uri: { value: `/payments/${id}` } }] });
  const answered = (yes: boolean) =>
    waitFor(() => expect(questions.map(({ title }) => title)).toEqual(["Send Again?"])).then(() => questions[0]!.answer(yes));

  it.each([
    ["is lost on its way", lost],
    ["never comes to a server that was asked by another", () => new Response("<html>", { status: 504 })],
    ["is a failure, whatever its reason", () => Response.json({ message: { detail: "Not now." } }, { status: 500 })],
    ["can't be read", () => new Response("<html>")],
    ["says nothing", () => Response.json({ status: {} })],
    ["has a result that nobody knows", () => Response.json({ status: { result: "TIMED_OUT" }, referenceNumber: "1" })],
  ])("aren't sent again unasked when their answer %s", async (_, answer) => {
    const fetch = answerWith(answer);
    await failure(pay("1"));
    expect(messages.at(-1)).toMatchObject({ detail: expect.stringMatching("may have been carried out"), toLookUp: "PATCH payments/*" });
    for (const [yes, sent] of [
      [false, 1],
      [true, 2],
      [true, 3], // the second answer was lost, too
    ] as const) {
      const again = failure(pay("2"));
      await answered(yes);
      await again;
      expect(fetch).toHaveBeenCalledTimes(sent);
    }
  });

  const begin = async (userName: string) => {
    sessionStorage.clear();
    signIn(userName);
    await baseService.fetch({ url: "me" });
  };

  it.each([
    ["lost", "signs out", forgetUser],
    ["lost", "closes the window", () => {}],
    ["late", "signs out", forgetUser],
    ["late", "closes the window", () => {}],
  ])("whose answer is %s when their user %s are asked about when he comes back, and of nobody else", async (answer, _, leave) => {
    await begin("retail");
    const { fetch } = globalThis;
    let hear = () => {};
    const late = new Promise<Response>((resolve) => (hear = () => resolve(Response.json(done))));
    vi.stubGlobal("fetch", (address: string, init?: RequestInit) =>
      address.endsWith("payments/1") ? (answer === "lost" ? lost() : late) : fetch(address, init),
    );
    const first = pay("1").catch(() => {});
    if (answer === "lost") await first;
    else await waitFor(() => expect(localStorage).toHaveLength(1));
    leave();
    if (leave === forgetUser) {
      hear(); // the page waits until the bank knows that he leaves, and shows nothing any more
      await first;
    }

    const isSent = async () => expect(await failure(pay("2"))).toMatchObject({ status: 404 });
    await begin("maker");
    await isSent();
    tell<{ userProfile: object }>("GET me", (told) => ({ ...told, userProfile: { ...told.userProfile, partyId: { value: "1" } } }));
    await begin("retail"); // his name alone tells nobody what he has done
    await isSent();
    tell("GET me", (told) => told);
    for (const repeat of [pay, payInBatch]) {
      await begin("retail");
      const again = failure(repeat("2"));
      await answered(false);
      expect(await again).toMatchObject({ statusText: "abort" });
    }
    vi.spyOn(Date, "now").mockReturnValue(Date.now() + 7 * 86_400_000);
    await begin("retail");
    expect(localStorage).toHaveLength(0);
  });

  it("are remembered though the same was sent in another window before their answer was lost", async () => {
    await baseService.fetch({ url: "me" });
    loseAnswer("PATCH payments/1");
    const release = bank.hold("PATCH payments/1");
    const first = failure(pay("1"));
    await waitFor(() => expect(count("PATCH payments/1")).toBe(1));
    localStorage.clear(); // as its user has consented there
    release();
    await first;
    const again = failure(pay("2"));
    await answered(false);
    await again;
  });

  it("are asked about where they are for the same, told by the address or the body", async () => {
    const block = (cardNo: string) => baseService.add({ url: "cards/{cardNo}/block" }, { cardNo });
    const payBill = (bill?: string) => baseService.add({ url: "ebillPayments", about: bill ? ["electricity", bill] : undefined });
    const payBills = (...bills: string[]) => together(() => bills.map(payBill));
    const fetch = answerWith(lost);
    await Promise.all([failure(block("1")), failure(payBill("17"))]);
    fetch.mockImplementation(async () => Response.json(done));
    await block("2");
    await payBill("18");
    for (const repeat of [() => block("1"), () => payBill("17"), () => payBill(), () => payBills("18", "17")]) {
      const again = failure(repeat());
      await answered(false);
      await again;
    }
  });

  it.each([
    ["refused", () => Response.json({ message: { detail: "No." } }, { status: 400 }), {}],
    ["refused with a status of 200", () => Response.json({ status: { result: "FAILURE" } }), {}],
    ["refused by a host", () => Response.json({ ...done, paramForRU: "HOST_ERROR_1" }), {}],
    ["harmless when repeated", lost, { repeatable: true }],
    ["a replacement", lost, { type: "PUT" }],
  ])("are sent again at once where the first was %s", async (_, answer, how) => {
    const fetch = answerWith(answer);
    for (const _ of "12") await failure(baseService.uploadFile({ url: "payments", ...how }));
    expect(fetch).toHaveBeenCalledTimes(2);
    expect(messages.some(({ toLookUp }) => toLookUp)).toBe(false);
  });

  it("fail with a status that says what became of them, whatever the bank's", async () => {
    answerWith(() => Response.json({ message: { detail: "No.", type: "ERROR" } }));
    expect(await failure(baseService.add({ url: "payments" }))).toMatchObject({ status: 400, mayBeDone: false });
    answerWith(() => new Response("<html>"));
    expect(await failure(baseService.add({ url: "payments" }))).toMatchObject({ status: 502, mayBeDone: true });
  });

  it("don't overwrite what another has changed since it was read", async () => {
    signIn("maker");
    const account = "100300009001";
    const url = address(account);
    await baseService.fetch({ url });
    expect((await send("founder", `PATCH ${url}`, JSON.parse(stopOrder(account)))).status).toBe(200);
    const write = () => baseService.patch({ url, data: stopOrder(account) });
    expect(await failure(write())).toMatchObject({ status: 412 });
    await baseService.fetch({ url, throttle: false });
    await write();
  });
});

describe("a second factor", () => {
  beforeEach(() => {
    users.find(({ userName }) => userName === "retail")!.factor = "OTP";
  });
  const isChallenged = () => waitFor(() => expect(onTFAScreen.get()).toBe(true));
  const answer = (code = bank.codes.find(({ reference }) => reference === authViewModel.get()?.challenge.referenceNo)!.code) =>
    authViewModel.get()!.submit2fa({ otp: code, referenceNo: authViewModel.get()!.challenge.referenceNo });

  it("is asked for until it is right; the caller sees the final answer only", async () => {
    const call = stopCheque();
    await isChallenged();
    expect(authViewModel.get()?.challenge).toMatchObject({ authType: "OTP", attemptsLeft: 3 });
    await answer("wrong");
    expect(authViewModel.get()?.challenge).toMatchObject({ attemptsLeft: 2 });
    expect(messageTexts()).toEqual(["What was entered is wrong or no longer valid."]);
    await answer();
    expect((await call).getResponseStatus()).toBe(200);
    expect(onTFAScreen.get()).toBe(false);
  });

  it("is asked for one call after the other", async () => {
    const ended: string[] = [];
    const end = (name: string) => () => ended.push(name);
    const profile = { attr_name: "EMAIL", attr_value: "asha@example.com" };
    stopCheque().then(end("cheque"), end("cheque failed"));
    await isChallenged();
    const first = authViewModel.get();
    baseService.update({ url: "me/party", body: profile }).then(end("profile"), end("profile failed"));
    await waitFor(() => expect(bank.codes).toHaveLength(2));
    expect(authViewModel.get()).toBe(first);
    await answer();
    await waitFor(() => expect(authViewModel.get()?.currentContext.url).toBe("me/party"));
    await answer();
    await waitFor(() => expect(ended).toEqual(["cheque", "profile"]));
  });

  it("that isn't given fails the call, and the next try is asked anew", async () => {
    const error = vi.fn();
    const call = stopCheque(error);
    await isChallenged();
    expect(error).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ status: 417 }));
    authViewModel.get()!.cancel();
    expect(await failure(call)).toMatchObject({ status: 0, statusText: "abort" });
    const again = stopCheque();
    await isChallenged();
    await answer();
    await again;
  });

  it("fails every reader who shares the call, once the user leaves the screen", async () => {
    const challenge = { headers: { "x-challenge": '{"authType":"OTP","referenceNo":"1"}' }, status: 417 };
    const fetch = answerWith(() => Response.json({}, challenge));
    const readers = [failure(fetchPreferences()), failure(fetchPreferences())];
    await isChallenged();
    closeAuthScreen();
    for (const reader of readers) expect(await reader).toMatchObject({ statusText: "abort" });
    fetchPreferences().catch(() => {});
    await isChallenged();
    expect(fetch).toHaveBeenCalledTimes(2);
  });

  it("on its way when the user leaves still tells the caller what came of it", async () => {
    const call = stopCheque();
    await isChallenged();
    const release = bank.hold(`PATCH ${address(savings)}`);
    const sending = answer();
    closeAuthScreen();
    expect(onTFAScreen.get()).toBe(false);
    release();
    await sending;
    expect((await call).getResponseStatus()).toBe(200);
  });

  it("that can't be read fails the call", async () => {
    answerWith(() => Response.json({ message: { code: "PERN_AUTH_0003" } }, { status: 417, headers: { "x-challenge": "{" } }));
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 417 });
    expect(onTFAScreen.get()).toBe(false);
  });
});

describe("the end of a session", () => {
  it("opens the dialog, and no further call leaves the page", async () => {
    await fetchPreferences();
    const dialog = autorun(() => sessionExpired.get());
    bank.expire();
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 419 });
    expect(sessionExpired.get()).toBe(true);
    expect(await failure(savePreferences("red"))).toMatchObject({ statusText: "abort" });
    expect(bank.sent("PUT me/preferences")).toHaveLength(1);
    dialog();
  });

  it("has its usual explanation where the bank gives none", async () => {
    const dialog = autorun(() => sessionExpired.get());
    vi.stubGlobal("fetch", async () => new Response(null, { status: 419 }));
    await failure(savePreferences("red"));
    expect([sessionExpired.get(), endReason.get()]).toEqual([true, ""]);
    dialog();
  });

  it("stops nothing on a page without the dialog, unless the user has signed out", async () => {
    await fetchPreferences();
    bank.expire();
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 419 });
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 401 });

    signIn("retail");
    const release = bank.hold("GET accounts");
    const late = failure(baseService.fetch({ url: "accounts" }));
    await baseService.invalidateSession();
    release();
    expect(await late).toMatchObject({ status: 420 });
    expect(await failure(savePreferences("red"))).toMatchObject({ statusText: "abort" });
  });

  it.each([
    ["a refused right, which says why", 403, "Your user is locked."],
    ["a call that nobody is known to have made", 401, ""],
  ])("shows in %s", async (_, status, reason) => {
    const dialog = autorun(() => sessionExpired.get());
    await baseService.fetch({ url: "me" });
    const { fetch } = globalThis;
    const refuse = async (mine: number) => {
      vi.stubGlobal("fetch", async (address: string, init: object) => {
        if (!address.endsWith("/me")) return Response.json({ message: { detail: "Your user is locked." } }, { status });
        return mine === 200 ? fetch(address, init) : Response.json({}, { status: mine });
      });
      await failure(baseService.fetch({ url: "parties", throttle: false }));
    };
    await refuse(200);
    await waitFor(() => expect(count("GET me")).toBe(2));
    expect(sessionExpired.get()).toBe(false);
    await refuse(401);
    await waitFor(() => expect(sessionExpired.get()).toBe(true));
    expect(endReason.get()).toBe(reason);
    dialog();
  });

  it("that was another page's is nothing to a visitor", async () => {
    const { fetch } = globalThis;
    const answers = [Response.json({}, { status: 419 })];
    publicModel.init();
    vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => answers.pop() ?? fetch(...call));
    await baseService.fetch({ url: "enumerations/locale" });
    expect(messageTexts()).toEqual([]);
  });
});

test("a page whose browser was signed in as somebody else begins anew, and shows the one nothing of the other", async () => {
  const left = vi.spyOn(location, "replace").mockImplementation(() => {});
  await baseService.fetch({ url: "me" });
  sessionStorage.setItem("mine", "1");
  const browser = bank.browser("maker"); // a form of another site has replaced the session
  vi.stubGlobal("fetch", browser);
  expect(await failure(baseService.fetch({ url: "accounts" }))).toMatchObject({ status: 403 });
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
  expect(await failure(baseService.fetch({ url: "accounts", throttle: false }))).toMatchObject({ statusText: "abort" });
  expect(sessionStorage).toHaveLength(0);
});

describe("a failure without a word from the bank", () => {
  const timeout = new DOMException("", "TimeoutError");
  it.each([
    ["a page instead of a record", () => new Response("<html>"), "The bank's answer could not be read."],
    ["broken JSON", () => new Response('{"a":'), "The bank's answer could not be read."],
    ["a proxy's error page", () => new Response("<html>", { status: 502 }), "The bank could not do this. Please try again later."],
    [
      "a code without a text",
      () => Response.json({ message: { code: "PERN_X" } }, { status: 500 }),
      "The bank could not do this. Please try again later.",
    ],
    ["no connection", () => Promise.reject(new TypeError()), "The bank can't be reached. Please check your connection."],
    ["no answer in time", () => Promise.reject(timeout), "The bank has not answered in time."],
  ])("is explained: %s", async (_, answer, detail) => {
    answerWith(answer);
    await Promise.all([failure(baseService.fetch({ url: "a" })), failure(baseService.fetch({ url: "b" }))]);
    expect(messageTexts()).toEqual([detail]);
    messages.clear();
    await failure(baseService.add({ url: "payments" }));
    expect(messageTexts()).toEqual([detail, "Your request may have been carried out. Please look it up before you repeat it."]);
    messages.clear();
    await failure(baseService.fetch({ url: "c", showMessage: false }));
    expect(messageTexts()).toEqual([]);
    expect(pendingCalls.get()).toBe(0);
  });

  it("says that somebody else has changed the record, where that is the reason", async () => {
    answerWith(() => new Response("", { status: 412 }));
    await failure(baseService.update({ url: "payments" }));
    expect(messageTexts()).toEqual(["Somebody else has changed this meanwhile. Load it again."]);
  });

  it("may have the screen's own words when the time is up", async () => {
    answerWith(() => Promise.reject(timeout));
    await failure(baseService.add({ url: "payments", timeoutMessage: "Look into your payments.", showMessage: false }));
    expect(messageTexts()).toEqual(["Look into your payments."]);
  });
});

describe("a batch", () => {
  const read = (value: string, id: string): BatchPart => ({
    methodType: "GET",
    uri: { value, params: { id } },
    headers: { "Content-Id": id },
  });

  it("has a status for each part, and tells of those that failed", async () => {
    const form = new FormData();
    form.set("file", new File(["a"], "logo.png"));
    const { contentDTOList } = await baseService.uploadFile<{ contentDTOList: { contentId: { value: string } }[] }>({
      url: "contents",
      formData: form,
    });
    const stored = contentDTOList[0]!.contentId.value;
    const batchDetailRequestList = [read("/contents/{id}", stored), read("/contents/{id}", "1?a=b /x")];
    const answer = await baseService.batch<typeof contentDTOList>({ url: "batch" }, {}, { batchDetailRequestList });
    expect(answer.batchDetailResponseDTOList).toMatchObject([
      { status: 200, sequenceId: stored, responseObj: { contentDTOList: [{ title: "logo.png" }] } },
      { status: 404 },
    ]);
    expect(messages).toHaveLength(1);
    messages.clear();
    await baseService.batch({ url: "batch", tellsParts: true }, {}, { batchDetailRequestList }); // its screen does
    expect(messages).toHaveLength(0);
  });

  it("has all records that are read together, or fails", async () => {
    const readAll = (...urls: string[]) => readTogether(() => urls.map((url) => baseService.fetch({ url })));
    expect(await readAll("me", "publicKey")).toMatchObject([{ userProfile: {} }, { publicKeyDTO: {} }]);
    expect(await failure(readAll("me", "contents/1"))).toMatchObject({ status: 404 });
  });

  it("has a token for each of hundreds of parts, however many an earlier one has left", async () => {
    for (const parts of [40, 500]) {
      const remove = (_: unknown, id: number): BatchPart => ({ ...read("/contents/{id}", `${id}`), methodType: "DELETE" });
      const batchDetailRequestList = Array.from({ length: parts }, remove);
      const answer = await baseService.batch({ url: "batch" }, {}, { batchDetailRequestList });
      expect(answer.batchDetailResponseDTOList.filter(({ status }) => status !== 404)).toEqual([]); // without a good token it's 403
    }
    expect(count("POST session/nonce")).toBeLessThan(10);
  });

  it("is challenged as a whole and goes out again with fresh tokens", async () => {
    users.find(({ userName }) => userName === "retail")!.factor = "TPIN";
    const batchDetailRequestList: BatchPart[] = [{ methodType: "PATCH", uri: { value: `/${address(savings)}` }, payload: stopOrder() }];
    const call = baseService.batch({ url: "batch" }, { type: "NF" }, { batchDetailRequestList });
    await waitFor(() => expect(onTFAScreen.get()).toBe(true));
    const { challenge, submit2fa } = authViewModel.get()!;
    await submit2fa({ tpin: "1234567", referenceNo: challenge.referenceNo });
    expect((await call).batchDetailResponseDTOList).toMatchObject([{ status: 200 }]);
  });

  it("tells of each part whether it was done", async () => {
    const texts = ['{"status":{"result":"SUCCESSFUL"}}', '{"status":{"result":"FAILED","message":{"detail":"No."}}}', "<html>", "{}"];
    const answers = texts.map((responseText) => ({ status: 200, header: {}, responseText }));
    const batchDetailResponseDTOList = [...answers, { status: 0, header: {}, responseText: "" }];
    answerWith(() => Response.json({ batchDetailResponseDTOList }, { headers: { BATCH_ID: "1" } }));
    const part: BatchPart = { methodType: "POST", uri: { value: "/payments" } };
    const answer = await baseService.batch<object>({ url: "batch" }, {}, { batchDetailRequestList: Array(6).fill(part) });
    expect(answer.batchDetailResponseDTOList.map(({ status }) => status)).toEqual([200, 400, 502, 200, 502, 502]);
    const unclear = "The bank's answer doesn't say whether this was done.";
    expect(messageTexts()).toEqual(["No.", unclear, "Your request may have been carried out. Please look it up before you repeat it."]);
    expect(answer.batchDetailResponseDTOList[4]?.responseObj).toMatchObject({ message: { detail: unclear } });
  });

  it("writes each part out", async () => {
    const fetch = answerWith(() => Response.json({ batchDetailResponseDTOList: [{ status: 200, responseText: '{"id":1}' }] }));
    const headers = { "Content-Id": 1, "Content-Type": "application/json", "X-Other": null };
    const batchDetailRequestList: BatchPart[] = [
      { methodType: "POST", uri: { value: "/categories/{id}", params: { id: "a b" } }, headers, payload: ' {"a":1}\n' },
      { methodType: "GET", uri: { value: "/categories" }, payload: "  " },
    ];
    await baseService.batch({ url: "batch/", version: "cz/v1" }, undefined, { batchDetailRequestList });
    const [address, call] = fetch.mock.lastCall!;
    const sent = new Headers(call?.headers);
    const boundary = sent.get("boundary");
    expect([address, sent.get("Content-Type"), sent.has("X-BATCH_TYPE")]).toEqual(["/pern/cz/v1/batch", "multipart/mixed", false]);
    expect(boundary).toMatch(/^--QUMAbatch[0-9a-z]{10}$/);
    expect(`${call?.body}`.split("\r\n")).toEqual([
      `--${boundary}`,
      "Content-Id: 1",
      "Content-Type: application/json",
      "",
      "POST /categories/a%20b HTTP/1.1",
      "",
      '{"a":1}',
      `--${boundary}`,
      "",
      "GET /categories HTTP/1.1",
      `--${boundary}--`,
    ]);
  });
});

describe("documents", () => {
  it("of the bank are saved by the platform, and a failure is told", async () => {
    const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
    const statement = (account: string) =>
      baseService.downloadFile({ url: "accounts/demandDeposit/{account}/transactions?media=text/csv" }, { account });
    await statement("100100004121");
    expect(saved).toHaveBeenCalledOnce();
    expect(await failure(statement("1"))).toMatchObject({ status: 404 });
    expect(messages).toContainEqual(expect.objectContaining({ summary: "PERN_ACC_0001" }));
    messages.clear();
    answerWith(() => Response.json({ status: {} }, { status: 500 })); // without a word
    expect(await failure(statement("100100004121"))).toMatchObject({ status: 500 });
    expect(messages).toHaveLength(1);
    for (const status of [200, 500])
      for (const [reason, told] of [
        [{ message: "No statement for June" }, "No statement for June"],
        [{ message: { code: "ACC_7" } }, "The bank could not do this. Please try again later."],
        [{ message: { code: "ACC_7", detail: null }, status: { message: null } }, "The bank could not do this. Please try again later."],
        [{ status: { message: "No statement for June" } }, "The bank could not do this. Please try again later."],
      ] as const) {
        messages.clear();
        answerWith(() => Response.json(reason, { status }));
        await failure(statement("100100004121"));
        expect(messageTexts(), `${JSON.stringify(reason)} with a status of ${status}`).toEqual([told]);
      }
  });

  it("of the app are read by name, also as a widget's sample data", async () => {
    const fetch = answerWith(() => Response.json({ accounts: [] }));
    await baseService.fetchJSON({ url: "origination/flows/{productCode}" }, { productCode: "../x" });
    expect(fetch.mock.lastCall?.[0]).toBe("json/origination/flows/..%2Fx.json");
    const widget = () => baseService.fetchWidget({ url: "accounts", mockedUrl: "design-dashboard/data/accounts", throttle: false });
    await widget();
    expect(fetch.mock.lastCall?.[0]).toBe("/pern/v1/accounts");
    baseService.props("previewing", true);
    await widget();
    expect(fetch.mock.lastCall?.[0]).toBe("json/design-dashboard/data/accounts.json");
    answerWith(() => Response.json({ bills: [{ due: "today" }, { due: "today-1", note: "today we pay" }] }));
    const day = (ahead: number) => new Date(Date.now() + ahead * 86_400_000).toISOString().slice(0, 10);
    expect(await widget()).toMatchObject({ bills: [{ due: day(0) }, { due: day(-1), note: "today we pay" }] });
  });

  it("that are images get an address to show them by", async () => {
    answerWith(() => new Response("picture"));
    const element = document.createElement("img");
    const address = await baseService.fetchImage({ url: "contents/1", element, sourceAttribute: "src" });
    expect(address).toMatch(/^blob:/);
    expect(element.getAttribute("src")).toBe(address);
    answerWith(() => Response.json({}, { status: 404 }));
    expect(await failure(baseService.fetchImage({ url: "contents/2" }))).toMatchObject({ status: 404 });
  });
});

it("takes a user in by form and code, with the first tokens of the page that follows", async () => {
  signIn();
  const form = "j_username=careful&j_password=Sandbox%401";
  const challenged = await baseService.login(form, "", "N");
  const { referenceNo } = JSON.parse(challenged.headers.get("x-challenge")!);
  expect((await baseService.otpLogin("j_username=careful", bank.codes[0]!.code, false, referenceNo)).status).toBe(200);
  mainModel.init();
  await getFirstTokens();
  expect(await baseService.fetch({ url: "me" })).toMatchObject({ userProfile: { userName: "careful" } });
  await savePreferences("red");
  expect(count("POST session/nonce")).toBe(0);
  mainModel.init();
  await getFirstTokens(); // nobody has signed in before this one
  expect(count("POST session/nonce")).toBe(1);

  await baseService.login("j_username=maker&j_password=Sandbox%401", "", "N");
  await fetch("/pern/j_security_check", { method: "POST", body: "j_username=retail&j_password=Sandbox%401" }); // in another window
  mainModel.init();
  await getFirstTokens();
  expect(await baseService.fetch({ url: "me" })).toMatchObject({ userProfile: { userName: "retail" } });
  await savePreferences("blue");
  expect(messageTexts()).toEqual([]);
});

test("a record that another has changed can be changed once it or its list was loaded again, and not over a later change", async () => {
  signIn("retail");
  const list = { url: "cpps/cheques", version: "cz/v1" };
  const cheque = {
    accountId: { value: "100100004121", displayValue: "" },
    chequeNumber: "412110",
    chequeDate: getDate("ISO_DATE"),
    amount: { amount: 100, currency: "INR" },
    payeeName: "Ravi Menon",
    micrCode: "411002034",
  };
  const submitted = await baseService.add<{ cheque: { urn: string } }>({ ...list, body: cheque });
  const one = { ...list, url: `cpps/cheques/${submitted.cheque.urn}` };
  await baseService.fetch(one);
  const leaf = () => cheques.find(({ chequeNumber }) => chequeNumber === cheque.chequeNumber)!;
  leaf().status = "S";
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  await baseService.fetch(one);
  await baseService.fetch(list); // knows no newer version than the record itself
  leaf().status = "N";
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  await baseService.fetch(list);
  await baseService.remove(one);
});
