const keys = { user: "digisignUserId", session: "digisignSessionId" };

/** The user whom a digital signature has identified, until they have logged in. It's kept when the page is reloaded. */
export const digisign = {
  digisignUserId: "",
  digisignSessionId: "",

  /** Returns the user's ID, also after a reload. Empty if there is none. */
  restore(): string {
    if (this.digisignUserId) {
      sessionStorage.setItem(keys.user, this.digisignUserId);
      sessionStorage.setItem(keys.session, this.digisignSessionId);
    } else {
      this.digisignUserId = sessionStorage.getItem(keys.user) ?? "";
      this.digisignSessionId = sessionStorage.getItem(keys.session) ?? "";
    }
    return this.digisignUserId;
  },

  forget(): void {
    this.digisignUserId = "";
    this.digisignSessionId = "";
    for (const key of Object.values(keys)) sessionStorage.removeItem(key);
  },
};
