/*
 * Lets administrators set which challenges a segment, user or party has to pass for each task. A
 * setup is identified by its target type and value together: the post creates it at version 1, and
 * the put replaces its content and raises the version. Both run the body through `checked` before
 * anything is stored.
 */
import { authenticationMaintenances } from "../data/authentication-maintenances";
import { tasks } from "../data/tasks";
import { questions } from "../data/users";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";

const challenges = ["OTP", "TPIN", "OTP_TPIN", "SEC_QUE", "SOFT_TOKEN", "HARD_TOKEN"] as const;

const takes = {
  targetType: oneOf("SEGMENT", "USER", "PARTY"),
  targetValue: "text",
  maintenances: listOf({
    taskCode: "text",
    levels: listOf({ authenticationType: oneOf(...challenges), "noOfQuestions?": "number" }),
  }),
  "version?": "number",
} as const;

/**
 * Returns what it was given, so that callers can store the result directly. One bad task code or
 * level refuses the whole setup.
 */
function checked(sent: Shaped<typeof takes>) {
  for (const { taskCode, levels } of sent.maintenances) {
    findOrRefuse(tasks, taskCode);
    if (levels.length > 2) refuse("PERN_AUM_0001", "A transaction can have up to two levels.");
    // Levels of other types yield an empty list, which `flatMap` drops, so a number sent with them
    // isn't checked. A `SEC_QUE` level without a number counts as 0 and is refused below.
    const counts = levels.flatMap(({ authenticationType, noOfQuestions = 0 }) => (authenticationType === "SEC_QUE" ? noOfQuestions : []));
    // Nobody can be asked more questions than exist: with 3 questions the limit is min(5, 3) = 3,
    // and with 8 it's 5.
    if (counts.some((count) => count < 1 || count > Math.min(5, questions.length)))
      refuse("PERN_AUM_0002", "Invalid number of Security Questions");
  }
  return sent;
}

const find = (targetType: string | null, targetValue: string | null) =>
  authenticationMaintenances.find((one) => one.targetType === targetType && one.targetValue === targetValue);

export default by(
  ["ADMIN"],
  [
    get("authenticationMaintenances", ({ query }) => {
      const found = find(query.get("targetType"), query.get("targetValue"));
      return found ? { authenticationMaintenanceDTO: found } : {};
    }),
    get("configurations/authentication", { challengeTypes: challenges }),
    task(
      "UM_M_AUM",
      "Authentication",
      [
        post("authenticationMaintenances", takes, ({ body }) => {
          if (find(body.targetType, body.targetValue)) refuse("PERN_AUM_0003", "This is already set up.");
          authenticationMaintenances.push({ ...checked(body), version: 1 });
        }),
        put("authenticationMaintenances", takes, ({ body }) => {
          const maintenance = find(body.targetType, body.targetValue) ?? refuse("PERN_AUM_0004", "This hasn't been set up yet.");
          // If two administrators open version 3, the first to save makes it 4. The second still
          // sends 3 and is refused, instead of overwriting the other's work.
          if (body.version !== maintenance.version) refuse("PERN_AUM_0005", "Someone else has changed this. Please open it again.");
          // The version comes last so that it wins over the one in the body. `checked` runs before
          // the assignment starts, so a refused body leaves the setup as it was.
          Object.assign(maintenance, checked(body), { version: maintenance.version + 1 });
        }),
      ],
      { single: "v1/authenticationMaintenances?targetType={targetType}&targetValue={targetValue}" },
    ),
  ],
);
