import { locale } from "@/resources/bundle";

/** What a screen asks a network for, once its user has signed in there. */
interface SignInRequest {
  url: string;
  fields: string;
  /** The leave that the user must give. */
  scope: string;
}

const profile = "public_profile,email";

const requests = {
  USER_PROFILE: { url: "me", fields: "name, first_name,last_name,email,gender", scope: profile },
  USER_FRIENDS: { url: "me/friends", fields: "name,id,picture,first_name,last_name", scope: `${profile},user_friends` },
} satisfies Record<string, SignInRequest>;

export interface NetworkParams {
  api?: keyof typeof requests;
  /** In place of the usual requests. */
  customAPI?: SignInRequest;
  /** Receives the network's answer. */
  callback?: (answer: unknown) => void;
  /** Begins as soon as the network can be reached. */
  autoLogin?: boolean;
}

export const requestOf = ({ api = "USER_PROFILE", customAPI }: NetworkParams): SignInRequest => customAPI ?? requests[api];

/** The networks' own scripts and the bank's ids there. Without them a network isn't asked for anything. */
export const socialNetworks = {
  facebook: { script: import.meta.env.VITE_FACEBOOK_SCRIPT ?? "", id: import.meta.env.VITE_FACEBOOK_ID ?? "" },
  linkedin: { script: import.meta.env.VITE_LINKEDIN_SCRIPT ?? "", id: import.meta.env.VITE_LINKEDIN_ID ?? "" },
};

const scripts = new Map<string, Promise<void>>();

/** Loads a network's script once. One that fails may come at the next try. */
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

/** The user's language as the networks write it. */
export const networkLocale = (): string => locale().replace("-", "_");
