import { encrypt } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";

/** Fails where it isn't the signed-in user's password. */
export async function verifyUser(typed: string): Promise<object> {
  const [password] = await encrypt(typed);
  return baseService.add({ url: "me/credentials/verification", repeatable: true, body: { password }, showMessage: false });
}
