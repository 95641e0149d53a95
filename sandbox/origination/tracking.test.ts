import { expect, test } from "vitest";
import { createBank } from "../bank";
import type { Submission } from "./data/submissions";

/** A user's calls, and where his application for a product stands. */
function follower(bank: ReturnType<typeof createBank>, userName: string) {
  const browser = bank.browser(userName);
  const call = async (method: string, address: string, body?: object) => {
    const tokens = await browser("/pern/v1/session/nonce", { method: "POST" });
    const [nonce] = JSON.parse(tokens.headers.get("x-nonce")!).nonce;
    const headers = { "Content-Type": "application/json", "x-nonce": nonce };
    const answer = await browser(`/pern/v1/${address}`, { method, headers, body: body && JSON.stringify(body) });
    return { ...(await answer.json()), status: answer.status };
  };
  const places = async (product: string, status?: string): Promise<string[]> => {
    const { submissions } = (await call("GET", "submissions")) as { submissions: Submission[] };
    return submissions.flatMap(({ submissionId, productGroupName, applications: [application] }) =>
      productGroupName === product && application && (!status || application.submissionStatus === status)
        ? [`submissions/${submissionId.value}/applications/${application.applicationId.value}`]
        : [],
    );
  };
  return { call, places };
}

test("all who apply follow an application; who began it cancels it, unless it is complete", async () => {
  const bank = createBank();
  bank.reset();
  const [asha, ravi, nila] = ["retail", "careful", "newcomer"].map((name) => follower(bank, name));
  const [place] = await asha!.places("New Car Loan");
  expect(await ravi!.places("New Car Loan")).toEqual([place]);
  expect((await nila!.call("GET", "submissions")).submissions).toEqual([]);
  expect((await nila!.call("GET", `${place}/progress`)).status).toBe(404);
  expect((await ravi!.call("DELETE", place!)).message.code).toBe("PERN_ORG_0003");
  expect((await asha!.call("DELETE", place!)).status).toBe(200);
  expect(await ravi!.places("New Car Loan")).toEqual([]);
  expect((await asha!.call("GET", `${place}/summary`)).status).toBe(404);

  const [complete] = await asha!.places("Personal Loan", "SUBMISSION_COMPLETED");
  expect((await asha!.call("DELETE", complete!)).message.code).toBe("PERN_TRK_0001");
});
