/**
 * Supplies the Arabic texts for starting a letter of credit from scratch, a draft or a template.
 * The navigation label keeps the short form LC, while the heading spells the term out. Drafts and
 * templates have separate label sets and separate messages for an empty list.
 */
export const translations = () => ({
  "letter-of-credit-search": {
    navLabels: {
      initiateLC: "بدء LC",
      drafts: "المسودات",
      template: "القوالب",
      initiateUsing: "البدء باستخدام",
      navBarDescription: "شريط التنقل لتمويل التجارة",
    },
    heading: { initiateLC: "بدء اعتماد مستندي" },
    messages: { noTemplateCreated: "ليست لديك قوالب محفوظة.", noDraftCreated: "ليست لديك مسودات محفوظة." },
    templates: {
      labels: {
        templateName: "اسم القالب",
        updatedOn: "آخر تحديث",
        beneficiary: "المستفيد",
        access_type: "نوع الوصول",
        createdBy: "أنشأه",
        product: "المنتج",
        listofTemplates: "جدول القوالب",
      },
    },
    drafts: { labels: { draftName: "اسم المسودة", savedOn: "تاريخ الحفظ", listofDrafts: "جدول المسودات" } },
  },
});
