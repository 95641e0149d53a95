import { baseService } from "@/framework/base-models/service-base";
import { encrypt } from "@/framework/plugins/encrypt";

/** Fails where it isn't the signed-in user's password. */
export async function verifyUser(typed: string): Promise<object> {
  const [password] = await encrypt(typed);
  return baseService.add({ url: "me/credentials/verification", repeatable: true, data: JSON.stringify({ password }), showMessage: false });
}
