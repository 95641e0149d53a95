import { encrypt } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";

/** Checks the signed-in user's password. Fails if it's wrong. */
export async function verifyUser(typed: string): Promise<object> {
  const [password] = await encrypt(typed);
  return baseService.add({ url: "me/credentials/verification", repeatable: true, body: { password }, showMessage: false });
}
