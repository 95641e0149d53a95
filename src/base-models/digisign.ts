const keys = { user: "digisignUserId", session: "digisignSessionId" };

/** The user whom a digital signature has identified, on the way to the login form. It outlives a reload of the page. */
export const digisign = {
  digisignUserId: "",
  digisignSessionId: "",

  /** Takes the user over from the page or from before its reload; empty when there is none. */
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
