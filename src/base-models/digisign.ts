const keys = { user: "digisignUserId", session: "digisignSessionId" };

/** The user whom a digital signature has identified, until they have logged in. It's kept when the page is reloaded. */
export const digisign = {
  digisignUserId: "",
  digisignSessionId: "",

  /** Saves the user for a reload of the page, or restores them after it. Returns the user's ID, which is empty if there is none. */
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
