// What a later step builds and today's code must already import. A feature that replaces its
// stand-in deletes the line here; nothing outside this file is a placeholder.

export {};
