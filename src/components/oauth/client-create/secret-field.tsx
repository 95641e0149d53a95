import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { keptSecret } from "@/framework/elements/api/fields/kept-secret";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import type { OAuthClient } from "@/records/oauth";
import { nls } from "../client.texts";

/** Returns a secret of 256 random bits, in characters that need no escaping in an address. */
const newSecret = (): string =>
  btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32))))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replace(/=+$/, "");

type WithSecret = OAuthClient & { secret: string };

/** The secret by which the application identifies itself. It can be generated here, and is hidden until the user asks to see it. */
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
