import { expect, test } from "vitest";
import { createBank } from "../bank";
import { parties } from "../data/parties";
import { users } from "../data/users";
import { sessions } from "../server/session";
import { handOver } from "./data/submissions";

/** A browser's calls: each with a fresh token. */
function caller(bank: ReturnType<typeof createBank>, userName?: string) {
  const browser = bank.browser(userName);
  return async (method: string, address: string, body?: object) => {
    const tokens = await browser("/pern/v1/session/nonce", { method: "POST" });
    const nonce = JSON.parse(tokens.headers.get("x-nonce") ?? '{"nonce":[""]}').nonce[0];
    const headers = { "Content-Type": "application/json", "x-nonce": nonce };
    const answer = await browser(`/pern/v1/${address}`, { method, headers, body: body && JSON.stringify(body) });
    return { ...(await answer.json()), status: answer.status };
  };
}

test("only its applicants reach an application, and a visitor who registers takes it along", async () => {
  const bank = createBank();
  bank.reset();
  const visitor = caller(bank);
  await visitor("POST", "session");
  const { submissionId, facilityId } = await visitor("POST", "submissions", { productGroupCode: "PGPL1" });
  const address = `submissions/${submissionId.value}`;
  const applicant = { facilityId, productGroupSerialNumber: "1", partyType: "IND" };
  expect(await visitor("POST", `${address}/applicants`, { ...applicant, applicantRelationshipType: "CO_APPLICANT" })).toMatchObject({
    status: 400,
  });
  const first = await visitor("POST", `${address}/applicants`, { ...applicant, applicantRelationshipType: "APPLICANT" });
  expect(first.applicant.newApplicant).toBe(true);

  const [retail, saver] = [caller(bank, "retail"), caller(bank, "saver")];
  expect((await retail("GET", address)).status).toBe(404);
  const session = [...sessions.values()].find(({ user }) => !user);
  handOver({ session }, users.find(({ party }) => party === parties.asha)!);
  expect((await visitor("GET", address)).status).toBe(404);
  expect((await saver("GET", address)).status).toBe(404);
  expect((await retail("GET", `${address}/applicants`)).applicants).toMatchObject([{ newApplicant: true, partyId: parties.asha.id }]);
  expect((await retail("POST", `${address}/cancellation`, { remarks: "Too slow" })).status).toBe(200);
  expect((await retail("POST", `${address}/cancellation`, {})).message.code).toBe("PERN_ORG_0002");
});

test("what the bank knows of a customer stands in the application", async () => {
  const bank = createBank();
  bank.reset();
  const retail = caller(bank, "retail");
  const { submissionId, facilityId, productClass } = await retail("POST", "submissions", { productGroupCode: "PGSAV1" });
  expect(productClass).toBe("CASA");
  const { applicant } = await retail("POST", `submissions/${submissionId.value}/applicants`, {
    facilityId,
    productGroupSerialNumber: "1",
    applicantRelationshipType: "APPLICANT",
  });
  expect(applicant).toMatchObject({ newApplicant: false, personalInfo: { firstName: "Asha", birthDate: "1986-04-12" } });
});
