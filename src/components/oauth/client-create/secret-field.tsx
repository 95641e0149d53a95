import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import type { OAuthClient } from "@/records/oauth";
import { nls } from "../client.texts";

/** 256 bits in letters that stand in an address as they are. */
const newSecret = (): string =>
  btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32))))
    .replaceAll("+", "-")
    .replaceAll("/", "_")
    .replace(/=+$/, "");

/** What the application proves itself by. It can be made here, and is shown only on demand. */
export const SecretField = observer(({ client, isNew }: { client: OAuthClient; isNew: boolean }) => (
  <div>
    <PasswordField
      label={nls.clientSecret}
      required={nls.invalidClientSecret}
      help={!isNew && nls.known}
      autoComplete="off"
      {...field(client, "secret" as "name")}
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
