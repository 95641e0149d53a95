/*
 * Checks what callers of the service layer can observe: the address and headers that go out, which
 * reads share a call, the shape in which a response arrives, and what the user is told about a
 * failure. A test either sets the response itself with `answerWith`, which returns the `fetch`
 * mock to inspect, or lets the test bank answer and counts the calls. Shared responses, the
 * current entity and the message box outlast a single call, so the order of the steps within a
 * test matters.
 */
import { describe, expect, it, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { dayFromToday } from "@/base-models/dates";
import { closeEarlierMessages, messages } from "@/base-models/messages";
import { getInstance } from "@/base-models/platform";
import { baseService, fetchOnlyList, fetchOnlyRecord, leavePage, showErrorsWhile } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { answerWith, callAnything, count, done, failure, fetchPreferences, messageTexts, savePreferences } from "@/test/calls";

callAnything();

describe("addresses", () => {
  // An escaped slash is enough to keep "../me" within its segment, but a value that is just ".."
  // has none. URL parsers also read "%2E%2E" as the parent folder, so the percent sign is escaped
  // as well, which gives "%252E%252E". In a query a dot has no such meaning and stays as it is.
  // Null fills its placeholder with an empty text.
  it.each([
    ["accounts/{id}", { id: "../me?x=1#2" }, "accounts/..%2Fme%3Fx%3D1%232"],
    ["accounts/{id}/transactions", { id: ".." }, "accounts/%252E%252E/transactions"],
    ["limits?period={period}&name={name}", { period: "PER#DAILY", name: "a&b=c/d" }, "limits?period=PER%23DAILY&name=a%26b%3Dc/d"],
    ["limits?name={name}&period={period}", { name: null, period: "." }, "limits?name=&period=."],
  ])("keep each value in its placeholder: %s", async (url, values, address) => {
    const fetch = answerWith(() => Response.json(done));
    // For an address typed as plain `string`, `Values` comes out as an empty tuple. The cast lets
    // the row's values through nevertheless.
    await baseService.fetch<object, string>({ url, version: "cz/v1" }, ...([values] as unknown as []));
    expect(fetch.mock.lastCall?.[0]).toBe(`/pern/cz/v1/${address}`);
  });

  it("have the query at their end, without undefined values and with a list's name repeated", async () => {
    const fetch = answerWith(() => Response.json(done));
    // One member for each case: null is sent as an empty `name=`, undefined and the empty list
    // vanish, and 0 is sent. As the address already has a question mark, the rest is joined to it
    // with "&".
    const query = { period: "PER#DAILY", name: null, kind: undefined, roles: ["A&x=1", "B"], none: [], least: 0 };
    await baseService.fetch({ url: "limits/{id}?view=all", query }, { id: "7/1" });
    expect(fetch.mock.lastCall?.[0]).toBe("/pern/v1/limits/7%2F1?view=all&period=PER%23DAILY&name=&roles=A%26x%3D1&roles=B&least=0");
  });

  it("begin with the phone's server, and only the bank gets tokens and learns who is calling", async () => {
    await fetchPreferences();
    const platform = await getInstance();
    // Apart from the server's address, the platform returns the same headers record that it was
    // given, with `deviceKey` added. A "devicekey" among the sent names thus shows that the
    // platform was asked.
    vi.spyOn(platform, "callBehaviour").mockImplementation(((operation: string, headers?: object) =>
      operation === "getServerURL" ? "https://bank" : Object.assign(headers!, { deviceKey: "phone-1" })) as never);
    const fetch = answerWith(() => Response.json(done));
    // Returns names only, as values such as the nonce aren't of interest here. The whole list is
    // compared, so a header too many fails the test just as a missing one does.
    const sent = () => [...new Headers(fetch.mock.lastCall?.[1]?.headers)].map(([name]) => name.toLowerCase()).sort();
    configuration.currentEntity = "QUMA_BU";
    await baseService.add({ url: "a" });
    expect(fetch.mock.lastCall?.[0]).toBe("https://bank/pern/v1/a");
    expect(sent()).toEqual(["accept-language", "content-type", "devicekey", "x-nonce", "x-target-unit"]);
    // An empty value takes the header out of the call. It isn't sent as an empty header.
    await baseService.add({ url: "a", headers: { "X-Target-Unit": "" } });
    expect(sent()).toEqual(["accept-language", "content-type", "devicekey", "x-nonce"]);
    // An external address is used unchanged, and the list shrinks to the content type: no nonce,
    // device key or unit may reach another host.
    await baseService.add({ url: "https://other/a", apiType: "external" });
    expect(fetch.mock.lastCall?.[0]).toBe("https://other/a");
    expect(sent()).toEqual(["content-type"]);
    await baseService.login("", "", "N");
    expect(fetch.mock.lastCall?.[0]).toBe("https://bank/pern/j_security_check");
  });
});

describe("reads", () => {
  it("share one call while it's pending and for five seconds after that", async () => {
    // Only the timeouts are replaced, so the end of sharing can be reached without waiting, while
    // promises settle as usual.
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    const success = vi.fn();
    const answers = await Promise.all([fetchPreferences(), baseService.fetch({ url: "me/preferences", success })]);
    // Both callers hold the very same object, so one that modified its response would change it
    // for the other, too.
    expect(answers[1]).toBe(answers[0]);
    expect(success).toHaveBeenCalledExactlyOnceWith(answers[0]);
    vi.advanceTimersByTime(4900);
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(1);

    // Two more calls bring the count from 1 to 3: one since `throttle: false` doesn't accept the
    // shared response, and one since the current entity has changed.
    await baseService.fetch({ url: "me/preferences", throttle: false });
    configuration.currentEntity = "QUMA_BU";
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(3);
    vi.advanceTimersByTime(5000);
    await fetchPreferences();
    expect(count("GET me/preferences")).toBe(4);
    // Without this, timeouts in later tests would never run out.
    vi.useRealTimers();
  });

  // The read of "red" is still recent enough to be shared when "blue" is saved. The second read
  // returns "blue" only because a write ends the sharing.
  it("return what was written in the meantime", async () => {
    await savePreferences("red");
    expect(await fetchPreferences()).toMatchObject({ colour: "red" });
    await savePreferences("blue");
    expect(await fetchPreferences()).toMatchObject({ colour: "blue" });
  });

  it("that share a call fail together, with one message", async () => {
    bank.fail("GET me/preferences", 500, "Closed for today.");
    const [first, second] = await Promise.all([failure(fetchPreferences()), failure(fetchPreferences())]);
    expect(first).toBe(second);
    expect(first).toMatchObject({ status: 500, responseJSON: { message: { detail: "Closed for today." } } });
    expect(messageTexts()).toEqual(["Closed for today."]);
  });

  it("show why they failed, even if another caller that wanted no message has made the same call first", async () => {
    const quietly = () => baseService.fetch({ url: "me/preferences", showMessage: false });
    bank.fail("GET me/preferences", 500, "Closed for today.");
    await failure(quietly());
    expect(messageTexts()).toEqual([]);
    bank.fail("GET me/preferences", 500, "Closed for today.");
    // The quiet call comes first and the other one joins it. The message appears if at least one
    // of the waiting callers wants it, whoever started the call.
    await Promise.all([failure(quietly()), failure(fetchPreferences())]);
    expect(messageTexts()).toEqual(["Closed for today."]);
  });

  it("that failed are sent again on the next page, and show their message there, too", async () => {
    const ask = () => failure(showErrorsWhile(() => true, fetchPreferences));
    bank.fail("GET me/preferences", 500, "Closed for today.");
    await ask();
    await ask();
    // The second attempt fails with the failure that was kept: it neither reaches the bank nor
    // adds a message. This lasts until `leavePage`.
    expect([messageTexts(), count("GET me/preferences")]).toEqual([["Closed for today."], 1]);
    leavePage();
    closeEarlierMessages();
    bank.fail("GET me/preferences", 500, "Closed for today.");
    await ask();
    expect(messageTexts()).toEqual(["Closed for today."]);
  });

  it("fail with status 404, unless the record is optional", async () => {
    bank.fail("GET me/preferences", 404, "There are none.");
    expect(await baseService.fetch({ url: "me/preferences", optional: 404 })).not.toHaveProperty("colour");
    expect(messageTexts()).toEqual([]);
    bank.fail("GET me/preferences", 404, "There are none.");
    expect(await failure(fetchPreferences())).toMatchObject({ status: 404 });
  });

  it("fail if the response is empty, unless the record is optional", async () => {
    answerWith(() => new Response(""));
    expect(await baseService.fetch({ url: "me/preferences", optional: 404 })).not.toHaveProperty("colour");
    // The second call is sent as a write, but `readOnly` has its response judged like that of a
    // read. The status of 502 comes from the service layer, as the response itself arrived with
    // 200. After both rounds the text is in the message box only once.
    for (const read of [fetchPreferences, () => baseService.add({ url: "calculators/foreignExchange", readOnly: true })]) {
      expect(await failure(read())).toMatchObject({ status: 502 });
      expect(messageTexts()).toEqual(["We couldn't read the bank's response."]);
    }
  });

  // A text is the error for a failed request. A function judges a response that did arrive, and
  // the text it returns becomes the error. A check that passes returns undefined, not the record.
  it("with a `validationError` return nothing, or fail with its text", async () => {
    const check = (validationError: string | ((answer: { segment: string }) => string)) =>
      baseService.fetch({ url: "me", validationError, showMessage: false });
    await expect(check("unknown")).resolves.toBeUndefined();
    await expect(check(({ segment }) => (segment === "RETAIL" ? "Only for companies" : ""))).rejects.toThrow("Only for companies");
    signIn();
    await expect(check("unknown")).rejects.toThrow("unknown");
  });

  it("treat null and empty values like omitted ones", async () => {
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
    // A default value applies only to undefined. If null came through, `payees` would be null and
    // each caller would have to handle that.
    const { payees = [], ...rest }: { payees?: object[] } = await baseService.fetch({ url: "payees" });
    expect(payees).toEqual([]);
    // The conversion to JSON and back drops functions and undefined members, so only data is
    // compared. `id` is gone because nothing was left in it, whereas `none` was sent empty and
    // stays. So do zeros and the entries of a list, whose positions may matter.
    expect(JSON.parse(JSON.stringify(rest))).toEqual({ limit: { amount: 0 }, links: [null, ""], none: {} });
  });

  // The decoded name contains real angle brackets, so screens must show it as text and not insert
  // it as HTML.
  it("decode the server's character escapes", async () => {
    answerWith(() => Response.json({ payees: [{ name: "O&#39;Neil &amp; S&ouml;hne &lt;b&gt;", city: "Pune" }] }));
    expect(await baseService.fetch({ url: "payees" })).toMatchObject({ payees: [{ name: "O'Neil & Söhne <b>", city: "Pune" }] });
  });

  it("close direction marks in texts, so that they can't reverse what is shown next to them", async () => {
    // Marks left open are closed in reverse order, an isolate with U+2069 and an override with
    // U+202C, and closing marks without an opening one are removed. The second row shows that
    // escapes are decoded first: 8238 is U+202E. The last row stays unchanged, as the end of an
    // isolate also ends the embedding opened inside it.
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

describe("a response whose record has another name at each bank", () => {
  const batch = { batchId: "0017", branch: { id: "1001" } };
  // The list is found without knowing its name: `status` and `links` are passed over, and a bare
  // list is returned as it is. With null or no list at all, the caller gets an empty one.
  it.each([
    [{ status: {}, links: [{}], batches: [batch] }, [batch]],
    [[batch], [batch]],
    [{ batches: null }, []],
    [{}, []],
  ])("%j contains the list %j", async (answer, list) => {
    answerWith(() => Response.json(answer));
    expect(await fetchOnlyList({ url: "pinMailer/getBatchList" })).toEqual(list);
  });
  // In the second row the record isn't wrapped. Its inner object `branch` must not be taken for
  // the record.
  it.each([[{ status: {}, batchDTO: batch }], [batch]])("%j contains one batch", async (answer) => {
    answerWith(() => Response.json(answer));
    expect(await fetchOnlyRecord({ url: "pinMailer/getBatch" })).toEqual(batch);
  });
});

describe("documents", () => {
  it("of the bank are saved by the platform, and a failure is reported", async () => {
    // The platform saves a document by clicking a link, so the replaced click stands for one saved
    // file.
    const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
    const statement = (account: string) =>
      baseService.downloadFile({ url: "accounts/demandDeposit/{account}/transactions?media=text/csv" }, { account });
    await statement("100100004121");
    expect(saved).toHaveBeenCalledOnce();
    expect(await failure(statement("1"))).toMatchObject({ status: 404 });
    expect(messages).toContainEqual(expect.objectContaining({ summary: "PERN_ACC_0001" }));
    messages.clear();
    answerWith(() => Response.json({ status: {} }, { status: 500 })); // without a reason
    expect(await failure(statement("100100004121"))).toMatchObject({ status: 500 });
    expect(messages).toHaveLength(1);
    // A JSON reason means failure even with a status of 200, as a document was expected. Only a
    // `message` that is itself a text is shown. A code without a detail, or a text within
    // `status`, leads to the general message.
    for (const status of [200, 500])
      for (const [reason, said] of [
        [{ message: "No statement for June" }, "No statement for June"],
        [{ message: { code: "ACC_7" } }, "We couldn't complete this. Please try again later."],
        [{ message: { code: "ACC_7", detail: null }, status: { message: null } }, "We couldn't complete this. Please try again later."],
        [{ status: { message: "No statement for June" } }, "We couldn't complete this. Please try again later."],
      ] as const) {
        messages.clear();
        answerWith(() => Response.json(reason, { status }));
        await failure(statement("100100004121"));
        expect(messageTexts(), `${JSON.stringify(reason)} with a status of ${status}`).toEqual([said]);
      }
  });

  it("of the app are read by name, also as a widget's sample data", async () => {
    const fetch = answerWith(() => Response.json({ accounts: [] }));
    // The slash in the value is escaped, so the name can't lead out of the folder "json".
    await baseService.fetchJSON({ url: "origination/flows/{productCode}" }, { productCode: "../x" });
    expect(fetch.mock.lastCall?.[0]).toBe("json/origination/flows/..%2Fx.json");
    // Sharing is off, so each call of `widget` reaches `fetch` and its address can be checked.
    const widget = () => baseService.fetchWidget({ url: "accounts", mockedUrl: "design-dashboard/data/accounts", throttle: false });
    await widget();
    expect(fetch.mock.lastCall?.[0]).toBe("/pern/v1/accounts");
    baseService.props("previewing", true);
    await widget();
    expect(fetch.mock.lastCall?.[0]).toBe("json/design-dashboard/data/accounts.json");
    // Sample data stays current: "today" and "today-1" become today's and yesterday's date, but
    // only if they are the whole value. The note merely begins with the word and is kept.
    answerWith(() => Response.json({ bills: [{ due: "today" }, { due: "today-1", note: "today we pay" }] }));
    const day = (ahead: number) => dayFromToday(ahead);
    expect(await widget()).toMatchObject({ bills: [{ due: day(0) }, { due: day(-1), note: "today we pay" }] });
  });

  it("that are images return an address that shows them", async () => {
    answerWith(() => new Response("picture"));
    const element = document.createElement("img");
    const address = await baseService.fetchImage({ url: "contents/1", element, sourceAttribute: "src" });
    expect(address).toMatch(/^blob:/);
    // The element receives the same address that the caller gets. Without an element, as in the
    // next call, there is only the returned address or the failure.
    expect(element.getAttribute("src")).toBe(address);
    answerWith(() => Response.json({}, { status: 404 }));
    expect(await failure(baseService.fetchImage({ url: "contents/2" }))).toMatchObject({ status: 404 });
  });
});
