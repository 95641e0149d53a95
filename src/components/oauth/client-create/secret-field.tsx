import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { keptSecret } from "@/framework/elements/api/fields/kept-secret";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import type { OAuthClient } from "@/records/oauth";
import { nls } from "../client.texts";

/** 256 bits in letters that stand in an address as they are. */
const newSecret = (): string =>
  btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32))))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replace(/=+$/, "");

type WithSecret = OAuthClient & { secret: string };

/** What the application proves itself by. It can be made here, and is shown only on demand. */
export const SecretField = observer(({ client, edited }: { client: WithSecret; edited?: WithSecret }) => (
  <div>
    <PasswordField
      label={nls.clientSecret}
      required={nls.invalidClientSecret}
      help={edited?.id && !edited.secret && nls.known}
      autoComplete="off"
      {...keptSecret(client, "secret", edited)}
    />
    <Button
      variant="subtle"
      size="compact-md"
      onClick={() => {
        client.secret = newSecret();
      }}
    >
      {nls.generate}
    </Button>
  </div>
));
