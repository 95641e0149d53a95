import { locale } from "@/resources/bundle";

/** The request that is sent to a network after the user has signed in there. */
interface SignInRequest {
  url: string;
  fields: string;
  /** The permissions that the user has to grant. */
  scope: string;
}

const profile = "public_profile,email";

const requests = {
  USER_PROFILE: { url: "me", fields: "name, first_name,last_name,email,gender", scope: profile },
  USER_FRIENDS: { url: "me/friends", fields: "name,id,picture,first_name,last_name", scope: `${profile},user_friends` },
} satisfies Record<string, SignInRequest>;

export interface NetworkParams {
  api?: keyof typeof requests;
  /** Replaces the usual request. */
  customAPI?: SignInRequest;
  /** Receives the network's response. */
  callback?: (answer: unknown) => void;
  /** True to sign in as soon as the network is available. */
  autoLogin?: boolean;
}

export const requestOf = ({ api = "USER_PROFILE", customAPI }: NetworkParams): SignInRequest => customAPI ?? requests[api];

/** The addresses of the networks' scripts, and the bank's IDs there. A network without them isn't contacted. */
export const socialNetworks = {
  facebook: { script: import.meta.env.VITE_FACEBOOK_SCRIPT ?? "", id: import.meta.env.VITE_FACEBOOK_ID ?? "" },
  linkedin: { script: import.meta.env.VITE_LINKEDIN_SCRIPT ?? "", id: import.meta.env.VITE_LINKEDIN_ID ?? "" },
};

const scripts = new Map<string, Promise<void>>();

/** Loads a network's script once. If that fails, the next call tries again. */
export function loadScript(address: string): Promise<void> {
  const loading =
    scripts.get(address) ??
    new Promise<void>((loaded, failed) => {
      const script = document.createElement("script");
      Object.assign(script, { src: address, async: true, onload: () => loaded(), onerror: failed });
      document.head.append(script);
    });
  scripts.set(address, loading);
  loading.catch(() => scripts.delete(address));
  return loading;
}

/** Returns the user's language in the networks' format, e.g. `ar_AE`. */
export const networkLocale = (): string => locale().replace("-", "_");
