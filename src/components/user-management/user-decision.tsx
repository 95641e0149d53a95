import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Row } from "@/framework/elements/api/display/rows";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchUser, type User } from "@/records/users";
import { aboutUser } from "./about-user";

interface Decision<Data> {
  transactionName: string;
  heading?: string;
  banner?: string;
  userIdOf: (data: Data) => string;
  rows: (user: User) => Row[];
  /** Returns the rows with the user's current state. */
  before?: (user: User) => Row[];
  /** Sends the decision. Missing if only approvers see the review. */
  send?: (userId: string) => Promise<Answer>;
}

/** Creates the review of a decision about a user that needs no entries. Its request contains only the user's ID. */
export const userDecision = <Data,>({ transactionName, heading, banner, userIdOf, rows, before, send }: Decision<Data>) =>
  screen(
    ({ params: { data } }: ComponentParams<{ data: Data; mode?: "approval" }>) => ({ user: reading(() => fetchUser(userIdOf(data))) }),
    ({ user }) => (
      <Loaded reading={user}>
        {(found) => (
          <Review
            transactionName={transactionName}
            heading={heading}
            banner={banner}
            rows={[...aboutUser(found), ...rows(found)]}
            before={before && [...aboutUser(found), ...before(found)]}
            onConfirm={send && (() => send(found.username))}
          />
        )}
      </Loaded>
    ),
    { reads: "user" },
  );
