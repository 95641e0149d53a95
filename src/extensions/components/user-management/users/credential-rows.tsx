import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { readUserCredential } from "../credential";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

/** Shows a user's login ID and the state of their passwords. These are only read when the rows are shown. */
export function CredentialRows({ username }: { username: string }) {
  const credential = useReading(() => readUserCredential(username));
  return (
    <Loaded reading={credential}>
      {({ userId, referenceNo, lockFlag }) => (
        <Rows
          rows={[
            { label: texts.loginUserID, value: userId },
            { label: texts.referenceNo, value: referenceNo },
            { label: texts.txnPasswordStatus, value: lockFlag ? texts.lock : texts.unlock },
          ]}
        />
      )}
    </Loaded>
  );
}
