// The log-on of the demo bank. Nothing that was entered before stays on the page.
const form = document.forms.frmLogon;
const fields = ["WendbankStatus", "fldLoginUserId", "fldPassword", "fldPass"].map((name) => form.elements[name]);
// A browser may put back what was entered once the page is there again.
addEventListener("pageshow", () => {
  for (const field of fields) field.value = "";
});

form.addEventListener("submit", () => {
  form.elements.fldPass.value = form.elements.fldPassword.value;
  // Each user's answer has a window of its own.
  form.target = form.elements.fldLoginUserId.value;
  form.action = "internet";
});
