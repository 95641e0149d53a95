/*
 * Shows administrators when transactions are checked for fraud and lets them change it. Each read
 * builds the list from the tasks and lays the entries of `modes` over a default of "N" for both
 * settings. The update writes to that same map, so the next read shows the change.
 */
import { tasks } from "../data/tasks";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";

/** Matches transactions that leave the bank through external networks. */
const leaves = /_(DOM|IT|ID|UPI|P2P)/;

/** When the external service checks a transaction: after it's carried out (`enque`) or before (`decide`). */
const modes = stored(() => new Map<string, { enque: "Y" | "N"; decide: "Y" | "N" }>([["PC_F_DOM", { enque: "Y", decide: "Y" }]]));

/**
 * `set=EXTERNAL` gives the tasks whose ID matches `leaves`, and any other value gives the rest.
 */
export default by(
  ["ADMIN"],
  [
    get("cz/v1/fraudChecks?set={set}", ({ set }) => ({
      fraudChecks: tasks
        .filter(({ id }) => /^(PC|EB|UP)_F/.test(id) && leaves.test(id) === (set === "EXTERNAL"))
        .map(({ id, name }) => ({ taskCode: id, transactionName: name, enque: "N", decide: "N", ...modes.get(id) })),
    })),
    task(
      "FR_M_CHK",
      "Clari5 API Maintanence",
      put(
        "cz/v1/fraudChecks",
        { fraudChecks: listOf({ taskCode: "text", enque: oneOf("Y", "N"), decide: oneOf("Y", "N") }) },
        ({ body }) => {
          if (!body.fraudChecks.length) refuse("PERN_FRC_0001", "Nothing was changed.");
          // Both settings of a task are replaced together. If a task code occurs twice, the later
          // entry wins.
          for (const { taskCode, ...mode } of body.fraudChecks) modes.set(taskCode, mode);
        },
      ),
    ),
  ],
);
