/*
 * Checks how the platform for browsers carries out operations that are called by name: addresses,
 * logout and, above all, downloads. Network, link clicks and new windows are replaced. A document
 * therefore counts as saved if its name is in `saved`, and as opened if `opened` was called.
 * Failures are seen through the callback that the download gets.
 */
import { afterEach, describe, expect, it, vi } from "vitest";
import type { FailedCall } from "@/base-models/request";
import { getInstance } from "./index";

const platform = await getInstance();

afterEach(() => {
  vi.restoreAllMocks();
  // Restoring mocks covers the methods spied on, but `open` and `fetch` are stubbed globals and
  // need this call.
  vi.unstubAllGlobals();
});

it("uses relative addresses, and returns null for the phone's operations", () => {
  expect(platform.callBehaviour("getServerURL")).toBe("");
  expect(platform.callBehaviour("getServerType")).toBeNull();
  expect(platform.callBehaviour("addHeader", {})).toBeNull();
});

it("leaves the page at logout only if another authenticator is used", () => {
  const left: string[] = [];
  // A `function` rather than an arrow, as `this` must be the submitted form. `getAttribute`
  // returns the address as written, where the `action` property would return it in full.
  vi.spyOn(HTMLFormElement.prototype, "submit").mockImplementation(function (this: HTMLFormElement) {
    left.push(`${this.method} ${this.getAttribute("action")}`);
  });
  const afterLogout = vi.fn();
  platform.callBehaviour("logOut", afterLogout, "QUMAAuthenticator");
  expect(afterLogout).toHaveBeenCalledOnce();
  expect(left).toEqual([]);
  platform.callBehaviour("logOut", afterLogout, "AccessManager");
  expect(left).toEqual(["post /logout"]); // no GET, as any image could cause one
  // Still the one call from the first logout: submitting the form doesn't call back.
  expect(afterLogout).toHaveBeenCalledOnce();
});

describe("a download", () => {
  const saved: string[] = [];
  const opened = vi.fn(() => window);

  async function download(answer: Response | Error): Promise<FailedCall | undefined> {
    // Emptied in place, as the tests and the mocked click share this array. A test with several
    // downloads sees the names from the last one.
    saved.length = 0;
    vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(function (this: HTMLAnchorElement) {
      saved.push(this.download);
    });
    vi.stubGlobal("open", opened);
    // An `Error` stands for a request that gets no response at all.
    vi.stubGlobal(
      "fetch",
      vi.fn(async () => (answer instanceof Error ? Promise.reject(answer) : answer)),
    );
    const failed = vi.fn();
    await platform.callBehaviour("downloadFile", { url: "/pern/v1/statement" }, "token-1", failed);
    // Undefined if the callback wasn't called, which is how the tests tell a success from a
    // failure.
    return failed.mock.lastCall?.[0];
  }

  // The extended `filename*` wins over `filename`. A plain name isn't percent-decoded, since "100%
  // paid.pdf" has no valid escape. Slashes and marks that change the direction of text become
  // underscores.
  it.each([
    [`attachment; filename="June statement.pdf"`, "June statement.pdf"],
    ["attachment; filename=june.pdf", "june.pdf"],
    ["attachment; filename*=UTF-8''June%20%E2%82%B9.pdf", "June ₹.pdf"],
    [`attachment; filename="june.pdf"; filename*=UTF-8'en'June%20statement.pdf`, "June statement.pdf"],
    [`attachment; filename="100% paid.pdf"`, "100% paid.pdf"],
    [`attachment; filename="${Buffer.from("खाता.pdf").toString("latin1")}"`, "खाता.pdf"], // bytes, as in a header
    [`attachment; filename="खाता.pdf"`, "खाता.pdf"], // already decoded, as on a phone
    [`attachment; filename="Café.pdf"`, "Café.pdf"],
    ["attachment; filename=../../etc/june.pdf", ".._.._etc_june.pdf"],
    ["attachment; filename*=UTF-8''june%E2%80%AEfdp.exe", "june_fdp.exe"], // would be shown as "juneexe.pdf"
  ])("is saved under the name from %s", async (disposition, name) => {
    await download(new Response("%PDF", { headers: { "Content-Disposition": disposition } }));
    expect(saved).toEqual([name]);
    expect(fetch).toHaveBeenCalledWith(
      "/pern/v1/statement",
      expect.objectContaining({ headers: expect.objectContaining({ "x-nonce": "token-1" }) }),
    );
  });

  it("without a name opens in a new window, or is saved if the browser blocks that", async () => {
    // A `Response` made from a string has the type text/plain, which may be opened.
    await download(new Response("%PDF"));
    expect(opened).toHaveBeenCalledOnce();
    expect(saved).toEqual([]);
    // Browsers return null from `open` if they block the window. The document is then saved under
    // a substitute name.
    opened.mockReturnValueOnce(null as never);
    await download(new Response("%PDF"));
    expect(saved).toEqual(["document"]);
  });

  it("of a type that may contain a script is saved instead of opened: it could ask for a password at the bank's own address", async () => {
    // `opened` is shared with the test before, whose calls would be counted here.
    opened.mockClear();
    await download(new Response("<svg>", { headers: { "Content-Type": "image/svg+xml" } }));
    expect([opened.mock.calls.length, saved]).toEqual([0, ["document"]]);
  });

  const june = { "Content-Disposition": "attachment; filename=june.pdf" };
  // A file name in the headers doesn't make a response a document: markup, a refusal in JSON and
  // an empty body are failures all the same.
  it.each([
    ["a gateway's page", new Response("<h1>Busy</h1>", { headers: { "Content-Type": "text/html" } })],
    ["a page with the document's name", new Response("<h1>Busy</h1>", { headers: { ...june, "Content-Type": "text/html" } })],
    ["a refusal with the document's name", Response.json({ message: { detail: "No statement", type: "ERROR" } }, { headers: june })],
    ["nothing", new Response("", { headers: june })],
  ])("fails if the response is %s", async (_, answer) => {
    expect(await download(answer)).toBeDefined();
    expect([opened.mock.calls.length, saved]).toEqual([0, []]);
  });

  it("passes on the server's message if it fails", async () => {
    const message = { code: "PERN_1", detail: "No statement for June" };
    // The failed call must still give access to the response's headers, such as this one.
    const call = await download(Response.json({ message }, { status: 500, headers: { "x-nonce": "{}" } }));
    expect(call).toMatchObject({ status: 500, responseJSON: { message } });
    expect(call?.getResponseHeader("x-nonce")).toBe("{}");
    const refused = { message: { ...message, type: "ERROR" } };
    // A refusal may arrive with status 200. It is reported as 400, so that callers see a failure.
    expect(await download(Response.json(refused))).toMatchObject({ status: 400, responseJSON: refused });
    expect(await download(new Response("", { status: 502 }))).toMatchObject({ status: 502, responseJSON: undefined });
    // Without a response there is no status, and 0 takes its place.
    expect(await download(new Error("offline"))).toMatchObject({ status: 0 });
    expect(saved).toEqual([]);
  });
});
