/*
 * Calls `baseService` against a simulated bank or a stubbed `fetch`, and checks when a write is
 * sent, refused or held back by a question. The page keeps a note in `localStorage` while a write
 * is under way and removes it once the outcome is known and visible. A note that remains makes a
 * similar write by the same user ask first. Tests bring this about with lost responses, hidden
 * windows, reloads and new logins, then count what was sent. Others check the messages after
 * failures, pages that are being left, the form and results of batches, and changes to outdated
 * records.
 */
import { cheques } from "@sandbox/accounts/data/cheques";
import { inr } from "@sandbox/data/amounts";
import { users } from "@sandbox/data/users";
import { waitFor } from "@testing-library/react";
import { describe, expect, it, onTestFinished, test, vi } from "vitest";
import { getDate } from "@/base-models/dates";
import { forgetUser } from "@/base-models/language";
import { messages } from "@/base-models/messages";
import { questions } from "@/base-models/questions";
import type { BatchPart } from "@/base-models/request";
import { authViewModel, onTFAScreen } from "@/base-models/second-factor";
import { batchCalls, batchReads } from "@/base-models/service/batch-calls";
import { state } from "@/base-models/service/state";
import { baseService, noteAction, pendingCalls } from "@/base-models/service-base";
import { bank, loseAnswer, send, signIn, tell } from "@/test/bank";
import { address, answerWith, callAnything, count, done, failure, messageTexts, savePreferences, savings, stopOrder } from "@/test/calls";

callAnything();

describe("writes", () => {
  it("are refused while the same one is pending, unless they may be repeated", async () => {
    const release = bank.hold("PUT me/preferences");
    const first = savePreferences("red");
    const error = vi.fn();
    // The body differs from that of the first write, but method and address are the same, and
    // that's enough for a refusal. `bank.sent` shows further down that this one didn't go out.
    const second = await failure(baseService.update({ url: "me/preferences", data: "{}", error }));
    expect(second).toMatchObject({ status: 0, statusText: "abort" });
    expect(messageTexts()).toEqual(["Your last request is still being processed. Please wait for the result."]);
    expect(error).toHaveBeenCalledExactlyOnceWith(second);
    release();
    expect((await first).getResponseStatus()).toBe(200);
    await savePreferences("blue");
    expect(bank.sent("PUT me/preferences")).toEqual([{ colour: "red" }, { colour: "blue" }]);

    const goOn = bank.hold("POST accounts/deposit"); // calculations for one entry and, at once, for the next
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
    ["is lost", lost],
    ["is a gateway's timeout", () => new Response("<html>", { status: 504 })],
    ["is a server error, even with a reason", () => Response.json({ message: { detail: "Not now." } }, { status: 500 })],
    ["can't be read", () => new Response("<html>")],
    ["contains no outcome", () => Response.json({ status: {} })],
    ["has an unknown result", () => Response.json({ status: { result: "TIMED_OUT" }, referenceNumber: "1" })],
  ])("aren't repeated without a question if their response %s", async (_, answer) => {
    const fetch = answerWith(answer);
    await failure(pay("1"));
    expect(messages.at(-1)).toMatchObject({ detail: expect.stringMatching("may have gone through"), toLookUp: "PATCH payments/*" });
    // Each pair is the user's answer and the total of calls sent by then. After "no" the total
    // stays at 1 and the doubt remains, so the next try asks again. "Yes" sends the second call,
    // whose response is unclear as well, hence another question before the third.
    for (const [yes, sent] of [
      [false, 1],
      [true, 2],
      [true, 3], // the second response was lost, too
    ] as const) {
      const again = failure(pay("2"));
      await answered(yes);
      await again;
      expect(fetch).toHaveBeenCalledTimes(sent);
    }
  });

  // Clears `sessionStorage`, as in a new window, but leaves `localStorage`, where the notes are.
  // Reading `me` tells the page who the user is, which decides whose notes count.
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
  ])("whose response is %s when the user %s need confirmation only if the same user repeats them", async (answer, _, leave) => {
    await begin("retail");
    const { fetch } = globalThis;
    let hear = () => {};
    // The executor runs at once, so `hear` is the real function before the test can call it. If
    // the window is closed, it isn't called, and a late response stays pending.
    const late = new Promise<Response>((resolve) => (hear = () => resolve(Response.json(done))));
    // Takes over `payments/1` alone. `payments/2` reaches the bank, which answers 404, and this
    // status proves further down that a write was sent without a question.
    vi.stubGlobal("fetch", (address: string, init?: RequestInit) =>
      address.endsWith("payments/1") ? (answer === "lost" ? lost() : late) : fetch(address, init),
    );
    const first = pay("1").catch(() => {});
    // For a late response, the note must be there while the page is still waiting. If it were
    // stored with the response, closing the window in between would leave no trace of the write.
    if (answer === "lost") await first;
    else await waitFor(() => expect(localStorage).toHaveLength(1));
    leave();
    if (leave === forgetUser) {
      hear(); // the response arrives while the page waits for the bank to sign the user out, and isn't shown any more
      await first;
    }

    const isSent = async () => expect(await failure(pay("2"))).toMatchObject({ status: 404 });
    await begin("maker");
    await isSent();
    tell<{ userProfile: object }>("GET me", (told) => ({ ...told, userProfile: { ...told.userProfile, partyId: { value: "1" } } }));
    await begin("retail"); // another customer number: the user name alone doesn't reveal what was done
    await isSent();
    tell("GET me", (told) => told);
    // Declining doesn't remove the note, so the second repeat asks too, although it sends the
    // payment as a part of a batch.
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

  it("of the bank's staff, who have no customer number, share their notes with many other writes", async () => {
    await begin("adminmaker");
    answerWith(lost);
    // 26 letters with two calls each give 52 writes and as many notes. With at most 16 different
    // values among them, at least one value is shared by four writes, so such a value doesn't
    // reveal which of them was made.
    const calls = [..."abcdefghijklmnopqrstuvwxyz"].flatMap((url) => [{ url }, { url: `${url}/about`, dedupeKey: [url] }]);
    await Promise.all(calls.map((call) => failure(baseService.add(call))));
    expect(localStorage).toHaveLength(calls.length);
    expect(new Set(Object.values(localStorage)).size).toBeLessThan(17);
  });

  it("need confirmation in another window until the user has looked at the window that was hidden when the response arrived", async () => {
    const look = (state: DocumentVisibilityState) => {
      vi.spyOn(document, "visibilityState", "get").mockReturnValue(state);
      document.dispatchEvent(new Event("visibilitychange"));
    };
    await begin("retail");
    const fetch = answerWith(() => Response.json(done));
    look("hidden");
    await Promise.all([pay("1"), pay("2")]); // the same screen may send several without a question
    // The notes are still stored, as nobody has looked at the window yet. But `state.leaving`
    // holds their keys, so this window doesn't ask about its own writes.
    await pay("3");
    const { leaving } = state;
    state.leaving = new Set(); // the other window knows only the notes about them
    const again = failure(pay("4"));
    await answered(false);
    await again;
    state.leaving = leaving;
    // Becoming visible removes the notes, so the last payment goes out unasked. The 4 calls are
    // payments 1, 2 and 3 and the second try with 4. The declined try wasn't sent.
    look("visible");
    expect(localStorage).toHaveLength(0);
    await pay("4");
    expect(fetch).toHaveBeenCalledTimes(4);
  });

  it("need confirmation after a reload if their outcome wasn't on the screen yet, unless a code has yet to confirm them", async () => {
    await begin("retail");
    let end = () => {};
    // An action that hasn't ended means that its outcome isn't on the screen yet. So the note of a
    // write that was carried out stays until `end` is called.
    noteAction(new Promise<void>((resolve) => (end = resolve)));
    // With this response the write still awaits a code, so nothing has been carried out and no
    // note may stay behind. That's why the second `pay("1")` goes out without a question.
    const fetch = answerWith(() => Response.json({ tokenAvailable: true }));
    await pay("1");
    expect(localStorage).toHaveLength(0);
    fetch.mockImplementation(async () => Response.json(done));
    await pay("1");
    state.leaving = new Set(); // a reloaded page knows only the notes about them
    const again = failure(pay("1"));
    await answered(false);
    await again;
    expect(fetch).toHaveBeenCalledTimes(2);
    end();
    await waitFor(() => expect(localStorage).toHaveLength(0));
  });

  it("aren't sent with a file that was changed after it was chosen, and the message names the file", async () => {
    const fetch = answerWith(() => Response.json(done));
    // Simulates a file that can't be read any more. The page must notice this before it sends
    // anything, so `mayBeDone` is false. The later upload would hang if a note had been left, as
    // nobody answers a question here.
    const read = vi.spyOn(Blob.prototype, "arrayBuffer").mockRejectedValue(new DOMException("", "NotReadableError"));
    const upload = () => baseService.uploadFile({ url: "payments", form: { note: "May", file: new File(["a"], "salaries.csv") } });
    expect(await failure(upload())).toMatchObject({ mayBeDone: false });
    expect(messageTexts()).toEqual(["salaries.csv has changed since it was chosen. Please choose it again."]);
    expect(fetch).not.toHaveBeenCalled();
    read.mockRestore();
    await upload();
  });

  it("need confirmation after a lost response, even if the same was sent from another window in the meantime", async () => {
    await baseService.fetch({ url: "me" });
    loseAnswer("PATCH payments/1");
    const release = bank.hold("PATCH payments/1");
    const first = failure(pay("1"));
    // Once the bank has the call, its note is already stored. Without this wait, `clear` could run
    // too early and the note would survive it. After the lost response the page has to store the
    // note again.
    await waitFor(() => expect(count("PATCH payments/1")).toBe(1));
    localStorage.clear(); // as if the user had agreed to repeat it there
    release();
    await first;
    const again = failure(pay("2"));
    await answered(false);
    await again;
  });

  it("need confirmation if they may be about the same card or bill, but not if they are about another one", async () => {
    const block = (cardNo: string) => baseService.add({ url: "cards/{cardNo}/block" }, { cardNo });
    // Bills are told apart by `dedupeKey`, and cards by the number in their address. Without a key
    // the payment could be for any bill, so it counts as a possible repetition of the one whose
    // response was lost.
    const payBill = (bill?: string) => baseService.add({ url: "ebillPayments", dedupeKey: bill ? ["electricity", bill] : undefined });
    const payBills = (...bills: string[]) => batchCalls(() => bills.map(payBill));
    const fetch = answerWith(lost);
    await Promise.all([failure(block("1")), failure(payBill("17"))]);
    fetch.mockImplementation(async () => Response.json(done));
    await block("2");
    await payBill("18");
    const part = { status: 200, header: {}, responseText: JSON.stringify(done) };
    fetch.mockImplementationOnce(async () => Response.json({ batchDetailResponseDTOList: [part, part] }));
    await payBills("18", "19");
    // The last repeat combines bill 18, which is settled, with 17, whose outcome is unknown. One
    // doubtful part is enough for a question about the whole batch.
    for (const repeat of [() => block("1"), () => payBill("17"), () => payBill(), () => payBills("18", "17")]) {
      const again = failure(repeat());
      await answered(false);
      await again;
    }
  });

  // In the first three cases the bank has refused, so nothing was done, even if the status is 200
  // or the body contains `done`. In the others the response is lost, but sending the same again
  // does no harm.
  it.each([
    ["refused", () => Response.json({ message: { detail: "No." } }, { status: 400 }), {}],
    ["refused with a status of 200", () => Response.json({ status: { result: "FAILURE" } }), {}],
    ["refused by a host", () => Response.json({ ...done, paramForRU: "HOST_ERROR_1" }), {}],
    ["harmless when repeated", lost, { repeatable: true }],
    ["a replacement", lost, { type: "PUT" }],
  ])("are repeated without a question if the first was %s", async (_, answer, how) => {
    const fetch = answerWith(answer);
    for (const _ of "12") await failure(baseService.uploadFile({ url: "payments", ...how }));
    expect(fetch).toHaveBeenCalledTimes(2);
    expect(messages.some(({ toLookUp }) => toLookUp)).toBe(false);
  });

  it("fail with status 400 if refused and 502 if the outcome is unknown, even if the bank responds with 200", async () => {
    // The body decides here, not the bank's status of 200. An error message means that nothing was
    // done, while a page that can't be read leaves it open, which `mayBeDone` passes on to the
    // caller.
    answerWith(() => Response.json({ message: { detail: "No.", type: "ERROR" } }));
    expect(await failure(baseService.add({ url: "payments" }))).toMatchObject({ status: 400, mayBeDone: false });
    answerWith(() => new Response("<html>"));
    expect(await failure(baseService.add({ url: "payments" }))).toMatchObject({ status: 502, mayBeDone: true });
  });

  it("don't overwrite what another user has changed since the record was read", async () => {
    signIn("maker");
    const account = "100300009001";
    const url = address(account);
    await baseService.fetch({ url });
    expect((await send("founder", `PATCH ${url}`, JSON.parse(stopOrder(account)))).status).toBe(200);
    const write = () => baseService.patch({ url, data: stopOrder(account) });
    expect(await failure(write())).toMatchObject({ status: 412 });
    // `throttle: false` makes sure that the bank is asked instead of a shared response being used.
    // The version noted from this response replaces the outdated one that caused the 412, so the
    // same write now goes through.
    await baseService.fetch({ url, throttle: false });
    await write();
  });
});

describe("a failure that the bank doesn't explain", () => {
  const timeout = new DOMException("", "TimeoutError");
  const failed = "We couldn't complete this. Please try again later.";
  const unclear = "We can't tell whether your request went through.";
  // The responses are made by functions, as the body of a `Response` can be read only once and
  // several calls need one. The optional last text is for writes: after a server's error a read
  // can simply be tried again, but a write may have been carried out.
  it.each([
    ["a page instead of a record", () => new Response("<html>"), "We couldn't read the bank's response."],
    ["broken JSON", () => new Response('{"a":'), "We couldn't read the bank's response."],
    ["a proxy's error page", () => new Response("<html>", { status: 502 }), failed, unclear],
    ["a code without a text", () => Response.json({ message: { code: "PERN_X" } }, { status: 500 }), failed, unclear],
    ["no connection", () => Promise.reject(new TypeError()), "The bank can't be reached. Please check your connection."],
    ["no response in time", () => Promise.reject(timeout), "The bank didn't respond in time."],
  ])("is explained: %s", async (_, answer, detail, ofWrite = detail) => {
    answerWith(answer);
    await Promise.all([failure(baseService.fetch({ url: "a" })), failure(baseService.fetch({ url: "b" }))]);
    expect(messageTexts()).toEqual([detail]);
    messages.clear();
    await failure(baseService.add({ url: "payments" }));
    expect(messageTexts()).toEqual([ofWrite, "Your request may have gone through. Please check before you try again."]);
    messages.clear();
    await failure(baseService.fetch({ url: "c", showMessage: false }));
    expect(messageTexts()).toEqual([]);
    expect(pendingCalls.get()).toBe(0);
  });

  it("is reported as a change since the record was opened if the status is 412", async () => {
    answerWith(() => new Response("", { status: 412 }));
    await failure(baseService.update({ url: "payments" }));
    expect(messageTexts()).toEqual(["This has changed since you opened it. Please reload it."]);
  });

  it("shows the screen's own text after a timeout, even if the phone's `fetch` ignores the signal", async () => {
    const late = new AbortController();
    // Lets the test decide when time is up. The promise from `fetch` stays pending, so the call
    // can end only if the page listens to the signal itself. The timer makes the abort come after
    // the call has started.
    vi.spyOn(AbortSignal, "timeout").mockReturnValue(late.signal);
    answerWith(() => {
      setTimeout(() => late.abort(timeout));
      return new Promise(() => {});
    });
    await failure(baseService.add({ url: "payments", showMessage: false, timeoutMessage: "Look into your payments." }));
    expect(messageTexts()).toEqual(["Look into your payments."]);
  });

  it("shows the screen's own text after a timeout", async () => {
    answerWith(() => Promise.reject(timeout));
    await failure(baseService.add({ url: "payments", timeoutMessage: "Look into your payments.", showMessage: false }));
    expect(messageTexts()).toEqual(["Look into your payments."]);
  });
});

describe("a page that is being left", () => {
  it("gets no responses and sends nothing more if the browser keeps it", async () => {
    const release = bank.hold("GET me/preferences");
    const goOn = vi.fn();
    baseService.fetch({ url: "me/preferences" }).then(goOn, goOn);
    await waitFor(() => expect(count("GET me/preferences")).toBe(1));
    dispatchEvent(Object.assign(new Event("pagehide"), { persisted: true }));
    release();
    const saved = savePreferences("red").then(goOn, goOn);
    // Neither promise may settle on a page that was left, so awaiting `saved` alone would hang.
    // The 50 ms give an unwanted call, response or message time to show up.
    await Promise.race([saved, new Promise((resolve) => setTimeout(resolve, 50))]);
    expect([count("PUT me/preferences"), goOn.mock.calls, messageTexts()]).toEqual([0, [], []]);
  });

  it("reports failed calls only once it's clear that the user stays", async () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    answerWith(() => Promise.reject(new TypeError()));
    const read = () => failure(baseService.fetch({ url: "accounts" }));
    dispatchEvent(new Event("beforeunload"));
    const first = read();
    // No message after 5 seconds, but one after 10: in between, the page waits to see whether the
    // user really leaves. The last read would hang if it had to wait too, as nothing moves the
    // fake clock any more.
    await vi.advanceTimersByTimeAsync(5000);
    expect(messageTexts()).toEqual([]);
    await vi.advanceTimersByTimeAsync(5000);
    await first;
    expect(messageTexts()).toEqual(["The bank can't be reached. Please check your connection."]);
    await read(); // without waiting again
  });
});

describe("a batch", () => {
  const read = (value: string, id: string): BatchPart => ({
    methodType: "GET",
    uri: { value, params: { id } },
    headers: { "Content-Id": id },
  });

  it("returns a status for each part, and shows the messages of those that failed", async () => {
    const form = new FormData();
    form.set("file", new File(["a"], "logo.png"));
    const { contentDTOList } = await baseService.uploadFile<{ contentDTOList: { contentId: { value: string } }[] }>({
      url: "contents",
      formData: form,
    });
    const stored = contentDTOList[0]!.contentId.value;
    // The second id contains characters that have a meaning in an address, so it must be encoded
    // to remain a single id. The bank doesn't have it, hence the 404 for this part alone.
    const batchDetailRequestList = [read("/contents/{id}", stored), read("/contents/{id}", "1?a=b /x")];
    const answer = await baseService.batch<typeof contentDTOList>({ url: "batch" }, {}, { batchDetailRequestList });
    expect(answer.batchDetailResponseDTOList).toMatchObject([
      { status: 200, sequenceId: stored, responseObj: { contentDTOList: [{ title: "logo.png" }] } },
      { status: 404 },
    ]);
    expect(messages).toHaveLength(1);
    messages.clear();
    await baseService.batch({ url: "batch", showsResults: true }, {}, { batchDetailRequestList }); // the screen shows the results itself
    expect(messages).toHaveLength(0);
  });

  it("of reads returns all records, or fails if one can't be read", async () => {
    const readAll = (...urls: string[]) => batchReads(() => urls.map((url) => baseService.fetch({ url })));
    expect(await readAll("me", "publicKey")).toMatchObject([{ userProfile: {} }, { publicKeyDTO: {} }]);
    expect(await failure(readAll("me", "contents/1"))).toMatchObject({ status: 404 });
  });

  it("has a token for each of hundreds of parts, however many are left from an earlier one", async () => {
    // The second round starts with whatever tokens the first has left over. The 540 deletions need
    // a token each, yet fewer than 10 calls may fetch them.
    for (const parts of [40, 500]) {
      const remove = (_: unknown, id: number): BatchPart => ({ ...read("/contents/{id}", `${id}`), methodType: "DELETE" });
      const batchDetailRequestList = Array.from({ length: parts }, remove);
      const answer = await baseService.batch({ url: "batch" }, {}, { batchDetailRequestList });
      expect(answer.batchDetailResponseDTOList.filter(({ status }) => status !== 404)).toEqual([]); // without a valid token it would be 403
    }
    expect(count("POST session/nonce")).toBeLessThan(10);
  });

  it("asks for one second factor for all parts, and is sent again with new tokens", async () => {
    users.find(({ userName }) => userName === "retail")!.factor = "TPIN";
    const batchDetailRequestList: BatchPart[] = [{ methodType: "PATCH", uri: { value: `/${address(savings)}` }, payload: stopOrder() }];
    const call = baseService.batch({ url: "batch" }, { type: "NF" }, { batchDetailRequestList });
    await waitFor(() => expect(onTFAScreen.get()).toBe(true));
    const { challenge, submit2fa } = authViewModel.get()!;
    await submit2fa({ tpin: "1234567", referenceNo: challenge.referenceNo });
    expect((await call).batchDetailResponseDTOList).toMatchObject([{ status: 200 }]);
  });

  it("returns for each part whether it was carried out", async () => {
    const texts = ['{"status":{"result":"SUCCESSFUL"}}', '{"status":{"result":"FAILED","message":{"detail":"No."}}}', "<html>", "{}"];
    const answers = texts.map((responseText) => ({ status: 200, header: {}, responseText }));
    // An empty record, the fourth part, counts as carried out and gets 200. The unreadable page,
    // the part with status 0 and the null leave the outcome open and get 502. These three share
    // one message instead of repeating it.
    const batchDetailResponseDTOList = [...answers, { status: 0, header: {}, responseText: "" }, null];
    answerWith(() => Response.json({ batchDetailResponseDTOList }, { headers: { BATCH_ID: "1" } }));
    const part: BatchPart = { methodType: "POST", uri: { value: "/payments" } };
    const answer = await baseService.batch<object>({ url: "batch" }, {}, { batchDetailRequestList: Array(6).fill(part) });
    expect(answer.batchDetailResponseDTOList.map(({ status }) => status)).toEqual([200, 400, 502, 200, 502, 502]);
    const unclear = "We can't tell whether your request went through.";
    expect(messageTexts()).toEqual(["No.", unclear, "Your request may have gone through. Please check before you try again."]);
    expect(answer.batchDetailResponseDTOList[4]?.responseObj).toMatchObject({ message: { detail: unclear } });
  });

  it("contains each part with its own headers, address and body", async () => {
    const fetch = answerWith(() => Response.json({ batchDetailResponseDTOList: [{ status: 200, responseText: '{"id":1}' }] }));
    const headers = { "Content-Id": 1, "Content-Type": "application/json", "X-Other": null };
    const batchDetailRequestList: BatchPart[] = [
      { methodType: "POST", uri: { value: "/categories/{id}", params: { id: "a b" } }, headers, payload: ' {"a":1}\n' },
      { methodType: "GET", uri: { value: "/categories" }, payload: "  " },
    ];
    // The final slash doesn't get into the address, and without a type there's no `X-BATCH_TYPE`
    // header. The header that is null is missing from the body below.
    await baseService.batch({ url: "batch/", version: "cz/v1" }, undefined, { batchDetailRequestList });
    const [address, call] = fetch.mock.lastCall!;
    const sent = new Headers(call?.headers);
    const boundary = sent.get("boundary");
    expect([address, sent.get("Content-Type"), sent.has("X-BATCH_TYPE")]).toEqual(["/pern/cz/v1/batch", "multipart/mixed", false]);
    expect(boundary).toMatch(/^--QUMAbatch[0-9a-z]{10}$/);
    // The boundary itself begins with two hyphens, so the delimiter lines begin with four. The
    // first payload is trimmed, and the blank one of the read is left out. The empty line before
    // `GET` ends a block of headers that has none.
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

test("after a conflict, a record can be changed once it or its list was reloaded, but not if it has changed again", async () => {
  signIn("retail");
  const list = { url: "cpps/cheques", version: "cz/v1" };
  const cheque = {
    accountId: { value: "100100004121", displayValue: "" },
    chequeNumber: "412110",
    chequeDate: getDate("ISO_DATE"),
    amount: inr(100),
    payeeName: "Ravi Menon",
    micrCode: "411002034",
  };
  const submitted = await baseService.add<{ cheque: { urn: string } }>({ ...list, body: cheque });
  const one = { ...list, url: `cpps/cheques/${submitted.cheque.urn}` };
  await baseService.fetch(one);
  const leaf = () => cheques.find(({ chequeNumber }) => chequeNumber === cheque.chequeNumber)!;
  // Changes the bank's data directly, as another user's action would. The second removal is
  // refused like the first, since a refusal alone doesn't give the page a newer version.
  leaf().status = "S";
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  await baseService.fetch(one);
  await baseService.fetch(list); // doesn't replace the record's own version
  leaf().status = "N";
  await expect(baseService.remove(one)).rejects.toMatchObject({ status: 412 });
  // The last 412 has marked the record as outdated, and its address is below the list's, so `note`
  // now drops its old version. At the earlier reload of the list, reading the record had already
  // removed the mark, so its version was kept and the removal was refused.
  await baseService.fetch(list);
  await baseService.remove(one);
});
