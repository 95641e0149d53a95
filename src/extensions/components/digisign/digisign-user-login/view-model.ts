import { reading } from "@/base-models/calls/reading";
import { digisign } from "@/base-models/digisign";
import { baseService } from "@/base-models/service-base";
import type { ComponentParams } from "@/framework/screen";

const fetchDigisignUsername = (session: string): Promise<{ userName: string }> =>
  baseService.fetch({ url: "brimdigital/fetchSession", query: { sessionId: session }, version: "cz/v1" });

/** Opened for a user who has been identified by a digital signature. It leads to the login form, which asks for the password. */
export const digisignUserLogin = ({ params, dashboard }: ComponentParams<{ sessionId: string }>) => ({
  user: reading(() => fetchDigisignUsername(params.sessionId)),

  signIn(userName: string) {
    digisign.digisignUserId = userName;
    digisign.digisignSessionId = params.sessionId;
    dashboard.switchModule("login");
  },
});
