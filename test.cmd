@echo off
cd /d "%~dp0"
dotnet test Dravik.slnx -c Release %*
