import type { Identifier } from "@/framework/dashboard-context";
import { day } from "../data/dates";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { discard, one, where } from "../server/records";
import { by, get, post, remove } from "../server/resource";
import { stored } from "../server/state";

/** An application of a company for credit, from its first draft on. */
interface Application {
  refId: string;
  status: "DRAFT" | "IN_PROGRESS" | "SUBMITTED" | "COMPLETED";
  moduleId: string;
  type: string;
  draftName?: string;
  midOfficeRefNo?: string;
  creationDate: string;
  partyId: Identifier;
  payload: { json: Record<string, unknown> };
}

const applications = stored((): Application[] => []);

const applicationsOf = ({ party }: User) => applications.filter(({ partyId }) => partyId.value === party.id.value);

function keep(user: User, fields: Partial<Application> & Pick<Application, "moduleId" | "payload">): Application {
  const application: Application = {
    status: "DRAFT",
    type: "",
    creationDate: day(0),
    partyId: user.party.id,
    ...fields,
    refId: fields.refId || digits(10),
  };
  const known = fields.refId && one(applicationsOf(user), fields.refId, "refId");
  if (known) return Object.assign(known, application);
  applications.push(application);
  return application;
}

/** What was applied for stands on the bank's desk at once. */
const submission = (address: string, moduleId: string) =>
  post(address, "record", ({ user, body }) => {
    const { refId, midOfficeRefNo } = keep(user, { moduleId, payload: { json: body }, status: "SUBMITTED", midOfficeRefNo: digits(8) });
    return { refId, midOfficeRefNo };
  });

export default by(
  ["CORP"],
  [
    get("processManagement", ({ query, user }) => ({
      processManagementDTOs: where(applicationsOf(user), query, "moduleId", "status", "partyId"),
    })),
    get("processManagement/{refId}", ({ user, refId }) => ({ processManagementDTO: one(applicationsOf(user), refId, "refId") })),
    post(
      "processManagement",
      { "refId?": "text", draftName: "text", moduleId: "text", "type?": "text", payload: { json: "record" } },
      ({ user, body }) => ({ processManagementDTO: keep(user, body) }),
    ),
    remove(
      "processManagement/{refId}",
      ({ user, refId }) => void discard(applications, one(applicationsOf(user), refId, "refId").refId, "refId"),
    ),
    submission("ext/v1/credit-facility/applications", "QZCFPM"),
    submission("ext/v1/qzclpm/applications", "QZCLPM"),
  ],
);
