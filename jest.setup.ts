// Stand-ins for device modules in unit tests.
