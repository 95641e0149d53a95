/*
 * Checks the resources that `collection` and `entry` build by sending requests through `serve`,
 * the way a client would. A small directory nests a list and a single record below each applicant,
 * and `call` turns a short text such as "GET submissions/1/applicants" into a request and its
 * answer into a plain object. What one call stores, the next ones read, so the order of calls
 * within a test matters.
 */
import { beforeEach, expect, test } from "vitest";
import { collection, entry } from "./collection";
import { directoryOf } from "./directory";
import { refusalAnswer } from "./refusal-answer";
import { by, flat } from "./resource";
import { serve } from "./serve";
import { reset } from "./state";

beforeEach(reset);

const applicants = "submissions/{submissionId}/applicants";
const directory = directoryOf(
  flat(
    by("anyone", [
      collection(applicants, {
        many: "applicants",
        one: "applicant",
        takes: { name: "text", "kind?": "text" },
        filters: ["kind", "name~"],
      }),
      collection(`${applicants}/{applicantId}/employments`, { many: "employments", takes: { employer: "text" } }),
      entry(`${applicants}/{applicantId}/income`, "income", "record", { salary: 0 }),
    ]),
  ),
);

async function call(address: string, body?: object) {
  const [method = "", url = ""] = address.split(" ");
  const { pathname, searchParams } = new URL(url, "http://bank/v1/");
  const call = { method, address: url, path: pathname.slice(1), query: searchParams, headers: new Headers(), body, visit: {} };
  // A refusal becomes an answer here instead of failing the test, so that a status such as 404 can
  // be checked like any other.
  const answer = await serve(call, directory).catch(refusalAnswer);
  return { status: answer.status, ...(await answer.json()) };
}

test("a collection can be searched, read, added to and changed, and each address has its own", async () => {
  const { applicant } = await call("POST submissions/1/applicants", { name: "Asha", kind: "A" });
  await call("POST submissions/1/applicants", { name: "Ravi", kind: "B" });
  // An empty `kind` doesn't filter, and `name~` finds part of a name in any case. A repeated
  // parameter, as in the next check, matches either value.
  expect((await call("GET submissions/1/applicants?kind=&name=ASH")).applicants).toEqual([applicant]);
  expect((await call("GET submissions/1/applicants?kind=B&kind=C")).applicants).toHaveLength(1);
  expect((await call("GET submissions/2/applicants")).applicants).toBeUndefined();
  // Omits the optional `kind`, which must then be gone from the record.
  await call(`PUT submissions/1/applicants/${applicant.id}`, { name: "Asha Verma" });
  expect((await call(`GET submissions/1/applicants/${applicant.id}`)).applicant).toEqual({ id: applicant.id, name: "Asha Verma" });
});

test("deleting a record also deletes everything below its address", async () => {
  const { applicant } = await call("POST submissions/1/applicants", { name: "Asha" });
  const at = `submissions/1/applicants/${applicant.id}`;
  await call(`POST ${at}/employments`, { employer: "Mills" });
  expect((await call(`GET ${at}/income`)).income).toEqual({ salary: 0 });
  await call(`PUT ${at}/income`, { salary: 5 });
  expect([(await call(`GET ${at}/income`)).income, (await call(`GET ${at}/employments`)).employments.length]).toEqual([{ salary: 5 }, 1]);
  await call(`DELETE ${at}`);
  expect((await call(`GET ${at}`)).status).toBe(404);
  // Income and employments are looked up by address alone, without checking the applicant. So this
  // shows that they were deleted themselves: income is back at its initial value.
  expect([(await call(`GET ${at}/income`)).income, (await call(`GET ${at}/employments`)).employments]).toEqual([{ salary: 0 }, undefined]);
});
